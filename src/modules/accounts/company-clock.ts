import { toIsoDate } from '#/ui/format/calendar';

const FORMAT = {
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
} as const;

const formats = new Map<string, Intl.DateTimeFormat>();

/** The date (YYYY-MM-DD) and the minute of the day in a time zone; the device's own without a usable one. */
export function companyClock(
  timeZone: string | null,
  now: Date = new Date(),
): { today: string; minutes: number } {
  return (timeZone && clockIn(timeZone, now)) || clockOfDevice(now);
}

function clockIn(timeZone: string, now: Date): { today: string; minutes: number } | null {
  try {
    // Made once for each time zone: on phones that takes a hundred times longer than using it.
    const format = formats.get(timeZone) ?? new Intl.DateTimeFormat('en-US', { ...FORMAT, timeZone });
    formats.set(timeZone, format);
    // "12/31/2025, 23:30". Read as text, because iPhones' engine has no parts to give.
    const text = format.format(now);
    const [month, day, year, hour, minute] = text.match(/\d+/g) ?? [];
    const half = /[AP]M/.exec(text)?.[0];
    // Some phones write midnight as 24, and iPhones set to a 12-hour clock may write "11:30 PM" all the same.
    const hours = half ? (Number(hour) % 12) + (half === 'PM' ? 12 : 0) : Number(hour) % 24;
    return { today: `${year}-${month}-${day}`, minutes: hours * 60 + Number(minute) };
  } catch {
    return null;
  }
}

function clockOfDevice(now: Date): { today: string; minutes: number } {
  return { today: toIsoDate(now), minutes: now.getHours() * 60 + now.getMinutes() };
}
