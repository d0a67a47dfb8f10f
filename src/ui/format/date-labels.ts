import { monthOf, noonOf, type YearMonth } from './calendar';

/** Short names of the weekdays, Sunday first. */
export function weekdayLabels(locale: string): string[] {
  return Array.from({ length: 7 }, (_, weekday) => {
    // 6 September 2026 is a Sunday.
    const name = new Date(2026, 8, 6 + weekday, 12).toLocaleDateString(locale, { weekday: 'short' });
    return capitalize(name.replace(/\.$/, ''));
  });
}

/** «Septiembre 2026» */
export function monthTitle({ year, month }: YearMonth, locale: string): string {
  const name = new Date(year, month, 1, 12).toLocaleDateString(locale, { month: 'long' });
  return `${capitalize(name)} ${year}`;
}

/** The month of a date (YYYY-MM-DD) or a month (YYYY-MM) in the locale's own words: «Septiembre de 2026» */
export function monthLabel(date: string, locale: string): string {
  const { year, month } = monthOf(date);
  return capitalize(
    new Date(year, month, 15, 12).toLocaleDateString(locale, { month: 'long', year: 'numeric' }),
  );
}

/** «Domingo, 6 sept» */
export function dayLabel(date: string, locale: string, withYear = false): string {
  return capitalize(
    noonOf(date).toLocaleDateString(locale, {
      weekday: 'long',
      day: 'numeric',
      month: 'short',
      year: withYear ? 'numeric' : undefined,
    }),
  );
}

/** «Domingo, 6 de septiembre» */
export function longDayLabel(date: string, locale: string): string {
  return capitalize(
    noonOf(date).toLocaleDateString(locale, { weekday: 'long', day: 'numeric', month: 'long' }),
  );
}

/** «5 mar» */
export function dayAndMonth(day: Date, locale: string): string {
  return day.toLocaleDateString(locale, { day: 'numeric', month: 'short' }).replace(/\.$/, '');
}

function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}
