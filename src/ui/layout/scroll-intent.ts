export interface ScrollTracker {
  /** 1 towards larger offsets, -1 back, 0 before any. */
  direction: -1 | 0 | 1;
  /** Where the run in this direction began, or where the tab bar last changed. */
  anchor: number;
  last: number;
}

export const NEW_TRACKER: ScrollTracker = { direction: 0, anchor: 0, last: 0 };

/** How far a run in one direction goes before the tab bar follows it. */
export const COLLAPSE_DISTANCE = 24;
/** The tab bar never collapses above this offset. */
export const COLLAPSE_AFTER = 48;

interface ScrollIntent {
  tracker: ScrollTracker;
  /** Null leaves the tab bar as it is. */
  collapsed: boolean | null;
}

export function scrollIntent(
  tracker: ScrollTracker,
  y: number,
  maxOffset: number,
  jumpLimit = Infinity,
): ScrollIntent {
  if (y <= 0) return { tracker: NEW_TRACKER, collapsed: false };
  const bouncedPastEnd = y > maxOffset;
  if (bouncedPastEnd) return { tracker, collapsed: null };
  const jumped = Math.abs(y - tracker.last) > jumpLimit;
  if (jumped) return { tracker: { direction: 0, anchor: y, last: y }, collapsed: null };

  const direction = y > tracker.last ? 1 : y < tracker.last ? -1 : tracker.direction;
  const anchor = direction === tracker.direction ? tracker.anchor : tracker.last;
  const delta = y - anchor;
  if (direction === 1 && delta >= COLLAPSE_DISTANCE && y >= COLLAPSE_AFTER) {
    return { tracker: { direction, anchor: y, last: y }, collapsed: true };
  }
  if (direction === -1 && -delta >= COLLAPSE_DISTANCE) {
    return { tracker: { direction, anchor: y, last: y }, collapsed: false };
  }
  return { tracker: { direction, anchor, last: y }, collapsed: null };
}
