import { monthOf, noonOf, type YearMonth } from './calendar';
import { writeInstant } from './write-instant';

/** «Domingo» or «Dom» for 0 */
export function weekdayName(weekday: number, locale: string, length: 'long' | 'short' = 'long'): string {
  // 6 September 2026 is a Sunday.
  return capitalize(writeInstant(new Date(2026, 8, 6 + weekday), locale, { weekday: length }));
}

/** Short names of the weekdays, Sunday first. */
export function weekdayLabels(locale: string): string[] {
  return Array.from({ length: 7 }, (_, weekday) => weekdayName(weekday, locale, 'short').replace(/\.$/, ''));
}

/** Short names of the months. */
export function monthNames(locale: string): string[] {
  return Array.from({ length: 12 }, (_, month) =>
    capitalize(writeInstant(new Date(2026, month, 15), locale, { month: 'short' }).replace(/\.$/, '')),
  );
}

/** «Septiembre 2026» */
export function monthTitle({ year, month }: YearMonth, locale: string): string {
  const name = writeInstant(new Date(year, month), locale, { month: 'long' });
  return `${capitalize(name)} ${year}`;
}

/** The month of a date (YYYY-MM-DD) or a month (YYYY-MM) in the locale's own words: «Septiembre de 2026» */
export function monthLabel(date: string, locale: string): string {
  return capitalize(monthInText(date, locale));
}

/** The same amid a sentence: «septiembre de 2026» */
export function monthInText(date: string, locale: string): string {
  const { year, month } = monthOf(date);
  return writeInstant(new Date(year, month), locale, { month: 'long', year: 'numeric' });
}

/** «Domingo, 6 sept» */
export function dayLabel(date: string, locale: string, withYear = false): string {
  return capitalize(dayInText(date, locale, withYear));
}

/** The same amid a sentence: «domingo, 6 sept» */
export function dayInText(date: string, locale: string, withYear = false): string {
  return writeInstant(noonOf(date), locale, {
    weekday: 'long',
    day: 'numeric',
    month: 'short',
    year: withYear ? 'numeric' : undefined,
  });
}

/** «Domingo, 6 de septiembre» */
export function longDayLabel(date: string, locale: string): string {
  return capitalize(writeInstant(noonOf(date), locale, { weekday: 'long', day: 'numeric', month: 'long' }));
}

/** «dom, 6 sept» */
export function shortDayInText(date: string, locale: string): string {
  return writeInstant(noonOf(date), locale, { weekday: 'short', day: 'numeric', month: 'short' });
}

/** «Dom, 6» */
export function weekdayAndDay(date: string, locale: string): string {
  return capitalize(writeInstant(noonOf(date), locale, { weekday: 'short', day: 'numeric' }));
}

/** «D» for a Sunday */
export function weekdayLetter(date: string, locale: string): string {
  return writeInstant(noonOf(date), locale, { weekday: 'narrow' });
}

/** «5 mar» */
export function dayAndMonth(day: Date, locale: string): string {
  return writeInstant(day, locale, { day: 'numeric', month: 'short' }).replace(/\.$/, '');
}

/** The same for a date (YYYY-MM-DD). */
export function shortDate(date: string, locale: string, withYear = false): string {
  if (!withYear) return dayAndMonth(noonOf(date), locale);
  const text = writeInstant(noonOf(date), locale, { day: 'numeric', month: 'short', year: 'numeric' });
  return text.replace(/\.(?=\s)/, '');
}

function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}
