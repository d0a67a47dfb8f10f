import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

import { arrowKeys } from '#/platform/arrow-keys';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';

/** In points: a shorter move is none. */
const CLAIM_DISTANCE = 4;

export interface DragControls {
  dragging: boolean;
  /** Wraps the part of the row that it is dragged by. */
  handle: (content: ReactNode) => ReactNode;
}

interface DragRowProps {
  height: number;
  /** Away from its own place, in points. */
  shift: number;
  /** Among so many, from 1. */
  position: number;
  count: number;
  disabled: boolean;
  label?: string;
  labels: { moveUp: string; moveDown: string };
  onStart: () => void;
  /** Tells how far the finger is from where it came down. */
  onDrag: (distance: number) => void;
  /** Tells how far it was at last, which may not have been drawn yet. */
  onRelease: (distance: number) => void;
  onMove: (delta: 1 | -1) => void;
  children: (controls: DragControls) => ReactNode;
}

export function DragRow(props: DragRowProps) {
  const { height, shift, position, count, disabled, label, labels, onMove, children } = props;
  const styles = useStyles();
  /** How far the row is lifted away; null while it isn't. */
  const [distance, setDistance] = useState<number | null>(null);
  const touchDown = useSharedValue(0);
  const dragging = distance !== null;

  const gesture = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activeOffsetY([-CLAIM_DISTANCE, CLAIM_DISTANCE])
    .onBegin(({ absoluteY }) => {
      touchDown.set(absoluteY);
    })
    .onStart(() => {
      setDistance(0);
      props.onStart();
    })
    .onUpdate(({ absoluteY }) => {
      const moved = absoluteY - touchDown.get();
      setDistance(moved);
      props.onDrag(moved);
    })
    .onEnd(({ absoluteY }) => {
      setDistance(null);
      props.onRelease(absoluteY - touchDown.get());
    });

  const handle = (content: ReactNode) => (
    <GestureDetector gesture={gesture}>
      <View
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={1}
        aria-valuemax={count}
        aria-valuenow={position}
        aria-disabled={disabled}
        accessibilityActions={[
          { name: 'moveUp', label: labels.moveUp },
          { name: 'moveDown', label: labels.moveDown },
        ]}
        onAccessibilityAction={({ nativeEvent }) => onMove(nativeEvent.actionName === 'moveUp' ? -1 : 1)}
        {...arrowKeys((direction) => onMove(direction === 1 ? -1 : 1))}
        style={styles.handle}
      >
        {content}
      </View>
    </GestureDetector>
  );

  return (
    <View
      style={[{ height, transform: [{ translateY: shift + (distance ?? 0) }] }, dragging && styles.lifted]}
    >
      {children({ dragging, handle })}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  handle: { borderRadius: radii.sm, cursor: 'pointer' },
  lifted: { zIndex: 1, opacity: 0.97, elevation: 6, boxShadow: `0 4px 12px ${colors.shadow}40` },
}));
