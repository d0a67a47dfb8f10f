import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

/** In points: a shorter move may still become a press or a scroll. */
const CLAIM_DISTANCE = 12;
const SWIPE_DISTANCE = 50;

/** Spread onto a view, it hears of swipes to the next month (1) or back (-1). Presses and scrolling go on below it. */
export function useMonthSwipe(onSwipe: (months: 1 | -1) => void) {
  const start = useRef({ x: 0, y: 0 });
  const distance = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - start.current.x,
    y: pageY - start.current.y,
  });
  return {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
      start.current = { x: pageX, y: pageY };
      return false;
    },
    onMoveShouldSetResponder(event) {
      const { x, y } = distance(event);
      return Math.abs(x) > CLAIM_DISTANCE && Math.abs(x) > 1.5 * Math.abs(y);
    },
    // From then on, no list scrolls under the finger.
    onResponderGrant: () => true,
    onResponderRelease(event) {
      const { x } = distance(event);
      if (Math.abs(x) >= SWIPE_DISTANCE) onSwipe(x < 0 ? 1 : -1);
    },
  } satisfies ViewProps;
}
