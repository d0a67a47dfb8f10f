import { useLayoutEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { GestureKind } from './editor-state';
import { TEXT_BLOCK_MAX_FONT_SIZE, TEXT_BLOCK_MIN_FONT_SIZE, type TextBlock } from './text-block';
import { clamp, type Point, snapRotation } from './text-block-geometry';

/** In points: a shorter move belongs to a tap. */
const CLAIM_DISTANCE = 4;

/** How far the fingers have taken a block from where its record says. */
export interface BlockMovement {
  translateX: number;
  translateY: number;
  scale: number;
  rotation: number;
}

interface BlockGestures {
  block: TextBlock;
  trashCenter: SharedValue<Point>;
  trashRadius: number;
  onTap: (id: string) => void;
  onGestureKind: (id: string, kind: GestureKind) => void;
  onTrashHover: (id: string, isOver: boolean) => void;
  /** The last finger has left the block after moving it. */
  onFinish: (movement: BlockMovement) => void;
}

/** One finger moves the block, two also scale and turn it, and a tap opens it. It follows them without the app's code. */
export function useBlockGestures({ block, trashCenter, trashRadius, onFinish, ...reports }: BlockGestures) {
  const { onTap, onGestureKind, onTrashHover } = reports;
  const { id } = block;
  const pose = useSharedValue(poseOf(block));
  const hold = useSharedValue(NOT_HELD);
  // Each new record has the last movement in it.
  useLayoutEffect(() => pose.set(poseOf(block)), [block, pose]);

  const begin = () => {
    'worklet';
    hold.set({ ...hold.get(), count: hold.get().count + 1 });
  };
  const finalize = () => {
    'worklet';
    const count = Math.max(0, hold.get().count - 1);
    if (count > 0 || !hold.get().hasMoved) {
      hold.set({ ...hold.get(), count });
      return;
    }
    hold.set(NOT_HELD);
    const { translateX, translateY, scale, rotation } = pose.get();
    scheduleOnRN(onFinish, { translateX, translateY, scale, rotation });
  };
  const hover = (isHovering: boolean) => {
    'worklet';
    if (isHovering === hold.get().isHovering) return;
    hold.set({ ...hold.get(), isHovering });
    scheduleOnRN(onTrashHover, id, isHovering);
  };
  const startPinch = () => {
    'worklet';
    hover(false);
    hold.set({ ...hold.get(), hasMoved: true, isPinch: true });
    scheduleOnRN(onGestureKind, id, 'pinch');
  };

  const pan = Gesture.Pan()
    .minDistance(CLAIM_DISTANCE)
    .onBegin(begin)
    .onStart(() => {
      hold.set({ ...hold.get(), hasMoved: true });
      scheduleOnRN(onGestureKind, id, hold.get().isPinch ? 'pinch' : 'drag');
    })
    .onUpdate(({ translationX, translationY, absoluteX, absoluteY }) => {
      pose.set({ ...pose.get(), translateX: translationX, translateY: translationY });
      const { x, y } = trashCenter.get();
      hover(!hold.get().isPinch && Math.hypot(absoluteX - x, absoluteY - y) < trashRadius);
    })
    .onFinalize(finalize);

  const pinch = Gesture.Pinch()
    .onBegin(begin)
    .onStart(startPinch)
    .onUpdate((event) => {
      const { fontSize } = pose.get();
      const scale = clamp(
        event.scale,
        TEXT_BLOCK_MIN_FONT_SIZE / fontSize,
        TEXT_BLOCK_MAX_FONT_SIZE / fontSize,
      );
      pose.set({ ...pose.get(), scale });
    })
    .onFinalize(finalize);

  const turn = Gesture.Rotation()
    .onBegin(begin)
    .onStart(startPinch)
    .onUpdate((event) => {
      const { baseRotation } = pose.get();
      pose.set({ ...pose.get(), rotation: snapRotation(baseRotation + event.rotation) - baseRotation });
    })
    .onFinalize(finalize);

  const tap = Gesture.Tap()
    .maxDuration(300)
    .maxDistance(CLAIM_DISTANCE)
    .onEnd((_event, isWhole) => {
      if (isWhole) scheduleOnRN(onTap, id);
    });

  return {
    gesture: Gesture.Race(Gesture.Simultaneous(pan, pinch, turn), tap),
    style: useAnimatedStyle(() => {
      const { translateX, translateY, baseRotation, rotation, scale } = pose.get();
      return {
        transform: [{ translateX }, { translateY }, { rotate: `${baseRotation + rotation}rad` }, { scale }],
      };
    }),
  };
}

const NOT_HELD = {
  /** Of the gestures that have begun and aren't over. */
  count: 0,
  hasMoved: false,
  /** Stays until the last finger has left: a block isn't dropped by half of a pinch. */
  isPinch: false,
  /** Over the trash. */
  isHovering: false,
};

function poseOf({ rotation = 0, fontSize }: TextBlock) {
  return { translateX: 0, translateY: 0, scale: 1, rotation: 0, baseRotation: rotation, fontSize };
}
