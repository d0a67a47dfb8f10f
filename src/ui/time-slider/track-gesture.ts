import { Gesture } from 'react-native-gesture-handler';

import { THUMB_SIZE } from './time-track';

/** Each is a worklet. The offsets are those of a thumb right under the finger. */
interface TrackEvents {
  onTap: (offset: number) => void;
  onGrab?: (offset: number) => void;
  onDrag: (offset: number) => void;
  onDrop: () => void;
}

/** Taps on a track and drags along it. A finger that moves up or down scrolls the page instead. */
export function trackGesture({ onTap, onGrab, onDrag, onDrop }: TrackEvents) {
  const drag = Gesture.Pan()
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onStart(({ x }) => {
      'worklet';
      onGrab?.(x - THUMB_SIZE / 2);
    })
    .onUpdate(({ x }) => {
      'worklet';
      onDrag(x - THUMB_SIZE / 2);
    })
    .onEnd(() => {
      'worklet';
      onDrop();
    });
  const tap = Gesture.Tap().onEnd(({ x }) => {
    'worklet';
    onTap(x - THUMB_SIZE / 2);
  });
  return Gesture.Race(drag, tap);
}
