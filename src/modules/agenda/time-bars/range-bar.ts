import { mergeRanges, type MinuteRange } from '#/modules/agenda/minute-range';
import { TIME_BAR_STEP_MINUTES, type TimeBar } from '#/ui/time-slider/time-bar';

/** For hours of any day. It ends at 23:45, since hours have to end before midnight. */
export const FULL_DAY_BAR: TimeBar = {
  min: 0,
  max: 1425,
  step: TIME_BAR_STEP_MINUTES,
  blocked: [],
  latestStart: 1425,
};

/** For a time range within a window; null when the window is shorter than a step. */
export function absenceBar(window: MinuteRange, busy: readonly MinuteRange[]): TimeBar | null {
  const latestStart = window.end - TIME_BAR_STEP_MINUTES;
  if (latestStart < window.start) return null;
  const inside = busy.map(({ start, end }) => ({
    start: Math.max(start, window.start),
    end: Math.min(end, window.end),
  }));
  return {
    min: window.start,
    max: window.end,
    step: TIME_BAR_STEP_MINUTES,
    blocked: mergeRanges(inside).map(({ start, end }) => ({ from: start, to: end })),
    latestStart,
  };
}
