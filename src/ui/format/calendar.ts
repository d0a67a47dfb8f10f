/** `month` counts from 0 (January). */
export interface YearMonth {
  year: number;
  month: number;
}

/** The local calendar date, as YYYY-MM-DD. */
export function toIsoDate(date: Date): string {
  return isoDate(date.getFullYear(), date.getMonth(), date.getDate());
}

/** Noon of a date (YYYY-MM-DD): it exists in every time zone, also on the days when the clocks change. */
export function noonOf(date: string): Date {
  const { year, month } = monthOf(date);
  return new Date(year, month, Number(date.slice(8, 10)), 12);
}

/** The date so many days later, or earlier. */
export function shiftDate(date: string, days: number): string {
  const noon = noonOf(date);
  noon.setDate(noon.getDate() + days);
  return toIsoDate(noon);
}

/** From 0 (Sunday) to 6. */
export function weekdayOf(date: string): number {
  return noonOf(date).getDay();
}

/** The weekdays as lists show them. */
export const WEEK_ORDER: readonly number[] = [1, 2, 3, 4, 5, 6, 0];

/** The first date from `date` on that falls on the weekday. */
export function nextDateOn(weekday: number, date: string): string {
  return shiftDate(date, (weekday - weekdayOf(date) + 7) % 7);
}

/** How many days a time from one date to another has, both counted. */
export function daysBetween(from: string, to: string): number {
  return Math.round((noonOf(to).getTime() - noonOf(from).getTime()) / (24 * 60 * 60 * 1000)) + 1;
}

/** The month of a date (YYYY-MM-DD) or of a month (YYYY-MM). */
export function monthOf(date: string): YearMonth {
  return { year: Number(date.slice(0, 4)), month: Number(date.slice(5, 7)) - 1 };
}

export function shiftMonth(month: YearMonth, count: number): YearMonth {
  const index = monthIndex(month) + count;
  return { year: Math.floor(index / 12), month: index % 12 };
}

/** The first and the last date of a month. */
export function monthRange({ year, month }: YearMonth): { from: string; to: string } {
  return { from: isoDate(year, month, 1), to: isoDate(year, month, new Date(year, month + 1, 0).getDate()) };
}

/** Whether a calendar that shows `month` may go on, when it ends `monthsAhead` months after today's. */
export function canGoNextMonth(month: YearMonth, today: Date, monthsAhead: number): boolean {
  const currentMonth = { year: today.getFullYear(), month: today.getMonth() };
  return monthIndex(month) < monthIndex(currentMonth) + monthsAhead;
}

/**
 * The weeks of a month: dates (YYYY-MM-DD), and null where a day belongs to another month. They begin on Sunday, or on
 * the weekday that is named.
 */
export function monthGrid(year: number, month: number, firstWeekday = 0): (string | null)[][] {
  const dayCount = new Date(year, month + 1, 0).getDate();
  const leadingCount = (new Date(year, month, 1).getDay() - firstWeekday + 7) % 7;
  return Array.from({ length: Math.ceil((leadingCount + dayCount) / 7) }, (_week, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = week * 7 + weekday - leadingCount + 1;
      return day >= 1 && day <= dayCount ? isoDate(year, month, day) : null;
    }),
  );
}

/** Months in a row: what lies between two of them is their difference. */
export function monthIndex({ year, month }: YearMonth): number {
  return year * 12 + month;
}

function isoDate(year: number, month: number, day: number): string {
  return [year, twoDigits(month + 1), twoDigits(day)].join('-');
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
