import { memo, useMemo } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { keyPresses } from '#/platform/key-presses';
import { wheelSteps } from '#/platform/wheel-steps';
import { Text } from '#/ui/kit/text';

import type { GestureKind, TextBlockPatch } from './editor-state';
import {
  TEXT_BLOCK_MAX_FONT_SIZE,
  TEXT_BLOCK_MIN_FONT_SIZE,
  TEXT_BLOCK_PADDING_X,
  TEXT_BLOCK_PADDING_Y,
  type TextBlock,
} from './text-block';
import { commitGesture, fitToCanvas, keepReachable, type Point } from './text-block-geometry';
import { boxStyleOf, textLayerWidth, textStyleOf } from './text-block-style';
import { type BlockMovement, useBlockGestures } from './use-block-gestures';

/** What a notch of a mouse's wheel turns a block by: 5 degrees. */
const WHEEL_TURN = Math.PI / 36;

interface DraggableTextBlockProps {
  block: TextBlock;
  canvasWidth: number;
  canvasHeight: number;
  /** It would drop on the trash now. */
  fading: boolean;
  /** In the window, as the fingers are. */
  trashCenter: SharedValue<Point>;
  trashRadius: number;
  onTap: (id: string) => void;
  onGestureKind: (id: string, kind: GestureKind) => void;
  onTrashHover: (id: string, isOver: boolean) => void;
  /** Comes before the change that the gesture makes. */
  onGestureEnd: (id: string) => void;
  onChange: (id: string, patch: TextBlockPatch) => void;
  /** A mouse has no second finger: its wheel turns the block, by so many radians. */
  onTurn: (id: string, angle: number) => void;
}

/** While one block is dragged, the others aren't drawn again. */
export const DraggableTextBlock = memo(function DraggableTextBlock(props: DraggableTextBlockProps) {
  const { canvasWidth, canvasHeight, fading, onTap, onGestureEnd, onChange, onTurn } = props;
  const canvas = { width: canvasWidth, height: canvasHeight };
  // A new record is what ends a movement, so it must not come about by itself.
  const block = useMemo(() => fitToCanvas(props.block, canvasWidth), [props.block, canvasWidth]);
  const { id, fontSize, rotation = 0 } = block;
  const size = useSharedValue({ width: 0, height: 0 });
  /** Where the box belongs once its text is laid out in its new size. */
  const pendingCenter = useSharedValue<Point | null>(null);

  const change = (patch: TextBlockPatch) => onChange(id, { ...patch, canvasWidth });
  const finish = ({ translateX, translateY, scale, rotation }: BlockMovement) => {
    const { center, ...patch } = commitGesture({
      block,
      size: size.get(),
      canvas,
      translateX,
      translateY,
      scale,
      rotation,
      minFontSize: TEXT_BLOCK_MIN_FONT_SIZE,
      maxFontSize: TEXT_BLOCK_MAX_FONT_SIZE,
      padding: { x: TEXT_BLOCK_PADDING_X, y: TEXT_BLOCK_PADDING_Y },
    });
    pendingCenter.set(center);
    onGestureEnd(id);
    change(patch);
  };
  const { gesture, style } = useBlockGestures({ ...props, block, onFinish: finish });

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    size.set({ width: layout.width, height: layout.height });
    // On another canvas, a box may also have come to lie beyond the edge.
    const center = pendingCenter.get() ?? { x: block.x + layout.width / 2, y: block.y + layout.height / 2 };
    pendingCenter.set(null);
    const { x, y } = keepReachable({ center, size: layout, canvas });
    if (Math.abs(x - block.x) >= 1 || Math.abs(y - block.y) >= 1) change({ x, y, fontSize, rotation });
  };

  const open = () => onTap(id);

  return (
    <View style={[styles.layer, { left: block.x, top: block.y, width: textLayerWidth(canvasWidth) }]}>
      <GestureDetector gesture={gesture}>
        <Animated.View
          accessible
          role="button"
          tabIndex={0}
          aria-label={block.text}
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={open}
          {...keyPresses({ Enter: open, ' ': open })}
          {...wheelSteps((steps) => onTurn(id, steps * WHEEL_TURN))}
          onLayout={onLayout}
          testID={`text-block-${block.text}`}
          style={[boxStyleOf(block), fading && styles.fading, style]}
        >
          <Text style={[textStyleOf(block), styles.text]}>{block.text}</Text>
        </Animated.View>
      </GestureDetector>
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'box-none' },
  fading: { opacity: 0.45 },
  text: { userSelect: 'none' },
});
