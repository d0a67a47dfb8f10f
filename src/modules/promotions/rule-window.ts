/** The times of a window that holds whole days. */
export const WHOLE_DAY_START = '00:00';
export const WHOLE_DAY_END = '23:59';

/** The date and the time of one end of a window (YYYY-MM-DDTHH:MM). */
export function splitWindow(bound: string): { date: string; time: string } {
  return { date: bound.slice(0, 10), time: bound.slice(11, 16) };
}

export function joinWindow(date: string, time: string): string {
  return `${date}T${time}`;
}
