import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { pinchTransform } from './pinch-transform';

/** A touch that lasts longer, in milliseconds, is no tap: it holds the picture. */
const HOLD_MS = 180;
/** After a pinch, a finger that comes down again wants nothing. */
const QUIET_AFTER_PINCH_MS = 400;
/** A tap on this share of the width, from the left, leads back. */
const PREVIOUS_ZONE = 0.3;
/** What of a drag, in points or in points a second, is enough for another picture, or for closing. */
const TURN_DISTANCE = 60;
const TURN_VELOCITY = 600;
const CLOSE_DISTANCE = 90;
const CLOSE_VELOCITY = 900;

const AT_REST = { scale: 1, translateX: 0, translateY: 0 };

interface StoryGestures {
  index: number;
  count: number;
  onStep: (direction: 1 | -1) => void;
  onClose: () => void;
  onHold: (isHeld: boolean) => void;
  onZoom: (isZoomed: boolean) => void;
}

/** Tap, hold, swipe, drag down and pinch. The pictures lie side by side and follow the finger. */
export function useStoryGestures({ index, count, onStep, onClose, onHold, onZoom }: StoryGestures) {
  const size = useWindowDimensions();
  /** The place in the row that is shown, in pictures. */
  const place = useSharedValue(index);
  /** How far the player is dragged down. */
  const drop = useSharedValue(0);
  /** Where the finger came down: a drag's own translation begins only once it counts as one. */
  const closeStart = useSharedValue(0);
  const zoom = useSharedValue(AT_REST);
  const pinchStart = useSharedValue({ x: 0, y: 0 });
  const tapsFrom = useSharedValue(0);

  useEffect(() => place.set(withTiming(index, TURN)), [index, place]);

  const tap = Gesture.Tap()
    .maxDuration(HOLD_MS)
    .maxDistance(12)
    .onEnd(({ x }) => {
      if (now() >= tapsFrom.get()) scheduleOnRN(onStep, x < size.width * PREVIOUS_ZONE ? -1 : 1);
    });

  const hold = Gesture.LongPress()
    .minDuration(HOLD_MS)
    .maxDistance(Number.MAX_SAFE_INTEGER)
    .onStart(() => scheduleOnRN(onHold, true))
    .onFinalize(() => scheduleOnRN(onHold, false));

  const turn = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetX([-12, 12])
    .failOffsetY([-12, 12])
    .onUpdate(({ translationX }) => {
      const isAtEnd = translationX > 0 ? index === 0 : index === count - 1;
      place.set(index - translationX / size.width / (isAtEnd ? 3 : 1));
    })
    .onEnd(({ translationX, velocityX }, isWhole) => {
      place.set(withTiming(index, TURN));
      const direction = translationX < 0 ? 1 : -1;
      const isAtEnd = direction < 0 ? index === 0 : index === count - 1;
      const isFlick = !isAtEnd && velocityX * direction < -TURN_VELOCITY;
      if (isWhole && (isFlick || Math.abs(translationX) > TURN_DISTANCE)) scheduleOnRN(onStep, direction);
    });

  const close = Gesture.Pan()
    .maxPointers(1)
    .activeOffsetY(24)
    .failOffsetX([-24, 24])
    .onBegin(({ absoluteY }) => closeStart.set(absoluteY))
    .onUpdate(({ translationY }) => drop.set(Math.max(0, translationY)))
    .onEnd(({ absoluteY, velocityY }, isWhole) => {
      if (isWhole && (absoluteY - closeStart.get() > CLOSE_DISTANCE || velocityY > CLOSE_VELOCITY)) {
        drop.set(withTiming(size.height, { duration: 180 }, () => scheduleOnRN(onClose)));
      } else {
        drop.set(withTiming(0, { duration: 150 }));
      }
    });

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      pinchStart.set({ x: focalX, y: focalY });
      tapsFrom.set(Infinity);
      scheduleOnRN(onZoom, true);
    })
    .onUpdate(({ scale, focalX, focalY }) =>
      zoom.set(pinchTransform({ scale, start: pinchStart.get(), focal: { x: focalX, y: focalY }, size })),
    )
    .onEnd(() => {
      tapsFrom.set(now() + QUIET_AFTER_PINCH_MS);
      zoom.set(withTiming(AT_REST, { duration: 200 }));
      scheduleOnRN(onZoom, false);
    });

  return {
    gesture: Gesture.Simultaneous(pinch, hold, Gesture.Race(turn, close, tap)),
    rowStyle: useAnimatedStyle(() => ({ transform: [{ translateX: `${-100 * place.get()}%` }] })),
    dropStyle: useAnimatedStyle(() => ({ transform: [{ translateY: drop.get() }] })),
    /** For the picture that is shown. */
    zoomStyle: useAnimatedStyle(() => {
      const { scale, translateX, translateY } = zoom.get();
      return { transform: [{ translateX }, { translateY }, { scale }] };
    }),
  };
}

const TURN = { duration: 220, easing: Easing.out(Easing.cubic) };

function now(): number {
  'worklet';
  return Date.now();
}
