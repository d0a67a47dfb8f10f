import { useState } from 'react';
import type { ScrollView } from 'react-native';
import {
  type AnimatedRef,
  scrollTo,
  useAnimatedReaction,
  useAnimatedStyle,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';

const HOUR_HEIGHT = 72;
const MIN_HOUR_HEIGHT = 36;
const MAX_HOUR_HEIGHT = 220;

/** Above the first hour and below the last. */
export const EDGE = 8;

/** What fingers or a wheel do to the hours' height. `y` is where in the viewport they are. */
export interface Zoom {
  /** On the UI thread. */
  start: (y: number) => void;
  /** On the UI thread. The scale counts from the start. */
  move: (scale: number, y: number) => void;
  setZooming: (isZooming: boolean) => void;
}

/** The hours grow and shrink around the time under the fingers. Only the height of the whole content changes. */
export function useZoom(scroller: AnimatedRef<ScrollView>, hours: number) {
  const [isZooming, setZooming] = useState(false);
  const hourHeight = useSharedValue(HOUR_HEIGHT);
  const startHeight = useSharedValue(HOUR_HEIGHT);
  /** What the fingers hold, in hours from the top. */
  const held = useSharedValue(0);
  const offset = useScrollOffset(scroller);
  const nextOffset = useSharedValue<number | null>(null);

  const contentStyle = useAnimatedStyle(() => ({ height: hours * hourHeight.get() + 2 * EDGE }));
  // After the content has its new height: it might not scroll as far before.
  useAnimatedReaction(
    () => nextOffset.get(),
    (y) => {
      if (y !== null) scrollTo(scroller, 0, y, false);
    },
  );

  const zoom: Zoom = {
    start(y) {
      'worklet';
      startHeight.set(hourHeight.get());
      held.set((offset.get() + y) / hourHeight.get());
      nextOffset.set(null);
    },
    move(scale, y) {
      'worklet';
      const height = Math.min(MAX_HOUR_HEIGHT, Math.max(MIN_HOUR_HEIGHT, startHeight.get() * scale));
      hourHeight.set(height);
      nextOffset.set(Math.max(0, held.get() * height - y));
    },
    setZooming,
  };
  return { hourHeight, contentStyle, isZooming, zoom };
}
