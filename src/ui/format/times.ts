/** The clock that a company shows its slots in. */
export type TimeFormat = '12h' | '24h';

/** Hour and minute of an instant on the device's clock. */
export function timeOf(instant: string, locale: string): string {
  return new Date(instant).toLocaleTimeString(locale, { hour: '2-digit', minute: '2-digit' });
}

/** A slot's time (HH:MM, seconds allowed) as «1:30 PM» or «13:30». */
export function formatSlotTime(time: string, format: TimeFormat): string {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const minutes = String(minute).padStart(2, '0');
  if (format === '12h') return `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`;
  return `${String(hour).padStart(2, '0')}:${minutes}`;
}

/** «45 min», «1 h» or «1 h 30 min» */
export function formatDuration(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours} h` : `${hours} h ${rest} min`;
}
