const LAST_MINUTE = 24 * 60 - 1;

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
  const exactEnd = addMinutes(fromTime, durationMinutes);
  return {
    exact: { fromTime, toTime: exactEnd },
    range: { fromTime, toTime: dayEnd > exactEnd ? dayEnd : exactEnd },
  };
}

/** A time of day (HH:MM, seconds are dropped) so many minutes later, as HH:MM:SS. It never leaves the day. */
export function addMinutes(time: string, minutes: number): string {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const total = hour * 60 + minute + minutes;
  if (total >= LAST_MINUTE) return '23:59:59';
  return `${twoDigits(Math.floor(total / 60))}:${twoDigits(total % 60)}:00`;
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
