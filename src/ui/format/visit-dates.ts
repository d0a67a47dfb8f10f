import { t } from '#/core/texts/t';

import { noonOf, toIsoDate } from './calendar';
import { formatSlotTime } from './times';
import { UNREADABLE, writeInstant } from './write-instant';

/** «Hoy», «Mañana» or «jueves 5 mar», with the year when it is another than now. */
export function formatVisitDate(date: string, now: Date, language: string): string {
  return formatDate(date, now, language, 'long');
}

/** «Hoy», «Mañana» or «jue 5 mar», with the year when it is another than now. */
export function formatVisitDateShort(date: string, now: Date, language: string): string {
  return formatDate(date, now, language, 'short');
}

/** «9:30 am», whatever the language. */
export function formatVisitTime(time: string): string {
  return formatSlotTime(time, '12h').toLowerCase();
}

/** «Mañana, 9:00 am», on the device's clock. */
export function formatVisitInstant(instant: string, now: Date, language: string): string {
  const moment = new Date(instant);
  if (Number.isNaN(moment.getTime())) return UNREADABLE;
  const time = formatVisitTime(`${moment.getHours()}:${moment.getMinutes()}`);
  return `${formatVisitDateShort(toIsoDate(moment), now, language)}, ${time}`;
}

function formatDate(date: string, now: Date, language: string, weekday: 'long' | 'short'): string {
  const day = noonOf(date);
  if (Number.isNaN(day.getTime())) return UNREADABLE;

  if (date === toIsoDate(now)) return t('quorvane.date.today');
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1, 12);
  if (date === toIsoDate(tomorrow)) return t('quorvane.date.tomorrow');

  // Word by word: the order is the same in every language, and iPhones can't take a formatted date apart.
  const wordOf = (options: Intl.DateTimeFormatOptions) =>
    writeInstant(day, language, options).replace(/\.$/, '');
  const monthName = wordOf({ month: 'short' }).replace(/^sept$/i, (name) => name.slice(0, 3));
  const words = [wordOf({ weekday }), day.getDate(), monthName];
  if (day.getFullYear() !== now.getFullYear()) words.push(day.getFullYear());
  return words.join(' ');
}
