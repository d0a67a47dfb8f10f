import { type TouchEvent, useEffect, useEffectEvent, useRef } from 'react';
import { GestureDetector } from 'react-native-gesture-handler';

import type { ZoomAreaProps } from './zoom-area';

/** The most that one turn of a wheel counts for. A trackpad's pinch comes as many small ones. */
const MAX_TURN = 25;

/** One finger scrolls or swipes. Two zoom, as the wheel does with Ctrl: here it is the hours' and not the page's. */
export function ZoomArea({ zoom, swipe, children }: ZoomAreaProps) {
  const area = useRef<HTMLDivElement>(null);
  const startSpan = useRef(0);

  const onTouch = ({ type, touches, currentTarget }: TouchEvent) => {
    const [one, other] = Array.from(touches);
    zoom.setZooming(other !== undefined);
    if (!one || !other) return;
    const span = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
    const y = yWithin(currentTarget, (one.clientY + other.clientY) / 2);
    if (type === 'touchmove') {
      zoom.move(span / startSpan.current, y);
    } else {
      startSpan.current = span;
      zoom.start(y);
    }
  };

  const onWheel = useEffectEvent((event: WheelEvent) => {
    if (!event.ctrlKey) return;
    event.preventDefault();
    const y = yWithin(area.current!, event.clientY);
    zoom.start(y);
    zoom.move(Math.exp(-Math.max(-MAX_TURN, Math.min(MAX_TURN, event.deltaY)) / 100), y);
  });
  useEffect(() => {
    const element = area.current!;
    const listener = (event: WheelEvent) => onWheel(event);
    // React's own listeners can't keep the browser from zooming the page.
    element.addEventListener('wheel', listener, { passive: false });
    return () => element.removeEventListener('wheel', listener);
  }, []);

  return (
    <div
      ref={area}
      style={style}
      // A mouse that has dragged the day also clicks what it lets go of.
      onClickCapture={(event) => swipe.shift.get() !== 0 && event.stopPropagation()}
      onTouchStart={onTouch}
      onTouchMove={onTouch}
      onTouchEnd={onTouch}
      onTouchCancel={onTouch}
    >
      <GestureDetector gesture={swipe.gesture} touchAction="pan-y">
        {children}
      </GestureDetector>
    </div>
  );
}

function yWithin(area: Element, clientY: number): number {
  return clientY - area.getBoundingClientRect().top;
}

const style = { display: 'flex', flex: 1, minHeight: 0, touchAction: 'pan-x pan-y' } as const;
