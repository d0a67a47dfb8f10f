const formats = new Map<string, Intl.DateTimeFormat>();

/** What stands for a date or a time that can't be read. */
export const UNREADABLE = '—';

/** Lists name the dates and times of many rows, and making a format takes much longer than using it. */
export function writeInstant(instant: Date, locale: string, options: Intl.DateTimeFormatOptions): string {
  // Which no format would take.
  if (Number.isNaN(instant.getTime())) return UNREADABLE;
  const key = locale + JSON.stringify(options);
  // A format keeps the time zone that it was made in, and people travel.
  const format = formats.get(key) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
  formats.set(key, format);
  const day = [instant.getFullYear(), instant.getMonth(), instant.getDate()] as const;
  return format.format(Date.UTC(...day, instant.getHours(), instant.getMinutes()));
}
