import { UNREADABLE, writeInstant } from './write-instant';

/** The clock that a company shows its slots in. */
export type TimeFormat = '12h' | '24h';

export const MINUTES_PER_DAY = 24 * 60;

/** The minute of the day at a time (HH:MM, seconds are dropped). */
export function toMinutes(time: string): number {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return hour * 60 + minute;
}

/** A minute of the day as HH:MM; the day's end is 24:00. */
export function toTime(minutes: number): string {
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** A minute of the day as the language writes it: «14:05» or «02:05 PM». */
export function timeOf(minutes: number, locale: string): string {
  return writeInstant(new Date(2026, 0, 1, 0, minutes), locale, { hour: '2-digit', minute: '2-digit' });
}

/** A slot's time (HH:MM, seconds allowed) as «1:30 PM» or «13:30». */
export function formatSlotTime(time: string, format: TimeFormat): string {
  const minutes = toMinutes(time);
  if (Number.isNaN(minutes)) return UNREADABLE;
  const [hour, minute] = toTime(minutes).split(':');
  if (format === '24h') return `${hour}:${minute}`;
  return `${Number(hour) % 12 || 12}:${minute} ${Number(hour) < 12 ? 'AM' : 'PM'}`;
}

/** «45 min», «1 h» or «1 h 30 min» */
export function formatDuration(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${rest} min`;
}
