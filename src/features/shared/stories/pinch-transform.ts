interface Point {
  x: number;
  y: number;
}

export interface Pinch {
  /** Since the fingers came down. */
  scale: number;
  /** Where they came down. */
  start: Point;
  /** Where they are. */
  focal: Point;
  size: { width: number; height: number };
}

const MAX_ZOOM = 2;

/** Zooms a picture about its centre and moves it, so that what the fingers hold stays beneath them. */
export function pinchTransform({ scale, start, focal, size }: Pinch) {
  'worklet';
  const zoom = Math.min(MAX_ZOOM, Math.max(1, scale));
  return {
    scale: zoom,
    translateX: (start.x - size.width / 2) * (1 - zoom) + focal.x - start.x,
    translateY: (start.y - size.height / 2) * (1 - zoom) + focal.y - start.y,
  };
}
