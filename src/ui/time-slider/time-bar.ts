export const TIME_BAR_STEP_MINUTES = 15;

/** What a time slider draws and snaps to, in minutes of the day. */
export interface TimeBar {
  min: number;
  max: number;
  step: number;
  /** On a bar of starts, the first and the last start that is taken; on one of ranges, minutes up to `to`. */
  blocked: readonly { from: number; to: number }[];
  /** May lie between two steps. */
  latestStart: number;
}

/** Only for a bar of starts. */
export function isBlockedOnBar(minute: number, { blocked }: TimeBar): boolean {
  return blocked.some(({ from, to }) => from <= minute && minute <= to);
}

/** Only for a bar of starts. */
export function isFull({ min, max, blocked }: TimeBar): boolean {
  return blocked.some(({ from, to }) => from === min && to === max);
}

/** The next step after a minute, or before it. */
export function stepOnBar(value: number | null, direction: 1 | -1, bar: TimeBar): number {
  if (value === null) return bar.min;
  const position = (value - bar.min) / bar.step;
  const next = direction === 1 ? Math.floor(position) + 1 : Math.ceil(position) - 1;
  return snapToBar(bar.min + next * bar.step, bar);
}

// Sliders call these on the UI thread too.

/** The nearest step. */
export function snapToBar(minute: number, { min, max, step }: TimeBar): number {
  'worklet';
  return Math.min(Math.max(min + Math.round((minute - min) / step) * step, min), max);
}

/** How far along a track of that width a minute lies. */
export function offsetOf(minute: number, { min, max }: TimeBar, width: number): number {
  'worklet';
  return (Math.min(Math.max(minute - min, 0), max - min) / Math.max(max - min, 1)) * width;
}

/** The step that is nearest to a place on the track. */
export function minuteAt(offset: number, bar: TimeBar, width: number): number {
  'worklet';
  return snapToBar(bar.min + (width > 0 ? offset / width : 0) * (bar.max - bar.min), bar);
}
