import { MINUTES_PER_DAY, toMinutes, toTime } from '#/ui/format/times';

interface TimeWindow {
  fromTime: string;
  toTime: string;
}

/** Both ways to wait for a slot: at exactly its time, or at any time from then on. All times are HH:MM:SS. */
export function joinChoices(
  fromTime: string,
  durationMinutes: number,
  dayEnd: string,
): { exact: TimeWindow; range: TimeWindow } {
  const exactEnd = endOnSameDay(fromTime, durationMinutes);
  return {
    exact: { fromTime, toTime: exactEnd },
    range: { fromTime, toTime: dayEnd > exactEnd ? dayEnd : exactEnd },
  };
}

/** When something that begins at `time` is over, as HH:MM:SS. Nobody waits for a slot past midnight. */
export function endOnSameDay(time: string, durationMinutes: number): string {
  const end = toMinutes(time) + durationMinutes;
  return end < MINUTES_PER_DAY - 1 ? `${toTime(end)}:00` : '23:59:59';
}
