import { useLayoutEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What of a drag, in points or in points a second, is enough for another day. */
const SWIPE_DISTANCE = 80;
const SWIPE_VELOCITY = 600;

interface DaySwipe {
  date: string;
  width: number;
  /** Where the columns scroll sideways, a drag is theirs. */
  enabled: boolean;
  onSwipe: (days: 1 | -1) => void;
}

/** The day follows the finger sideways, goes out on one side, and the next one comes in from the other. */
export function useDaySwipe({ date, width, enabled, onSwipe }: DaySwipe) {
  const shift = useSharedValue(0);
  const gesture = Gesture.Pan()
    .enabled(enabled)
    .maxPointers(1)
    .activeOffsetX([-25, 25])
    .failOffsetY([-14, 14])
    .onUpdate(({ translationX }) => shift.set(translationX))
    .onEnd(({ translationX, velocityX }, isWhole) => {
      const isFar = Math.abs(translationX) > SWIPE_DISTANCE || Math.abs(velocityX) > SWIPE_VELOCITY;
      if (!isWhole || !isFar) {
        shift.set(withTiming(0, { duration: 150 }));
        return;
      }
      const days = translationX < 0 ? 1 : -1;
      // Also when the next swipe breaks it off.
      shift.set(withTiming(-days * width, { duration: 150 }, () => scheduleOnRN(onSwipe, days)));
    });

  useLayoutEffect(() => {
    const out = shift.get();
    if (out === 0) return;
    shift.set(-out);
    shift.set(withTiming(0, { duration: 180 }));
  }, [date, shift]);

  return { gesture, shift };
}
