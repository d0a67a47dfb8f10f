import { MINUTES_PER_DAY, toTime } from '#/ui/format/times';

/** HH:MM. The day's end is its last minute: the server knows no 24:00. */
export function timeWithinDay(minutes: number): string {
  return toTime(Math.min(minutes, MINUTES_PER_DAY - 1));
}
