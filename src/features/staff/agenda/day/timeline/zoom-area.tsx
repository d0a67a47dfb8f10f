import type { ReactNode } from 'react';
import { Gesture, GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { Zoom } from './use-zoom';

export interface ZoomAreaProps {
  zoom: Zoom;
  swipe: {
    gesture: PanGesture;
    /** How far the day has been moved. */
    shift: SharedValue<number>;
  };
  /** One scroll view. */
  children: ReactNode;
}

/** One finger scrolls or swipes, two zoom. */
export function ZoomArea({ zoom: { start, move, setZooming }, swipe, children }: ZoomAreaProps) {
  const pinch = Gesture.Pinch()
    .onStart(({ focalY }) => {
      start(focalY);
      scheduleOnRN(setZooming, true);
    })
    .onUpdate(({ scale, focalY }) => move(scale, focalY))
    .onEnd(() => scheduleOnRN(setZooming, false));
  // Android's scroll view takes both fingers for itself unless it is asked to share them.
  const pinchOverScroll = Gesture.Simultaneous(pinch, Gesture.Native());
  return <GestureDetector gesture={Gesture.Race(pinchOverScroll, swipe.gesture)}>{children}</GestureDetector>;
}
