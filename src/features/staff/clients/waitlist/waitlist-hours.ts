import { absenceBar } from '#/modules/agenda';
import { TIME_BAR_STEP_MINUTES, type TimeBar } from '#/ui/time-slider/time-bar';
import type { TimeRange } from '#/ui/time-slider/time-range';

/** 23:59: a wait ends within its day. */
const LAST_MINUTE = 24 * 60 - 1;

/**
 * The hours in which somebody can be free, along the hours of the first day. Those that were chosen hold while that day
 * has them; else it is the whole day, or what is left of today.
 */
export function waitlistHours(
  day: TimeRange,
  nowMinutes: number | null,
  chosen: TimeRange | null,
): TimeRange & { bar: TimeBar | null } {
  const end = Math.min(day.end, LAST_MINUTE);
  const bar = absenceBar({ start: day.start, end }, []);
  if (chosen && chosen.start >= day.start && chosen.end <= end) return { ...chosen, bar };
  const next = nowMinutes === null ? 0 : (Math.floor(nowMinutes / STEP) + 1) * STEP;
  return { start: Math.min(Math.max(next, day.start), day.end - STEP), end, bar };
}

const STEP = TIME_BAR_STEP_MINUTES;
