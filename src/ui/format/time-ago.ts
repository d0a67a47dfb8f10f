import { t } from '#/core/texts/t';

import { dayAndMonth } from './date-labels';

/** «ahora», «hace 5 min», «hace 3 h», «hace 2 d», then the day: «5 mar». Empty when it is no instant. */
export function timeAgo(instant: string, now: Date, language: string): string {
  const moment = new Date(instant);
  const minutes = Math.floor((now.getTime() - moment.getTime()) / 60_000);
  if (Number.isNaN(minutes)) return '';
  if (minutes < 1) return t('quorvane.time.now');
  if (minutes < 60) return t('quorvane.time.minutes-ago', { n: minutes });
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return t('quorvane.time.hours-ago', { n: hours });
  const days = Math.floor(hours / 24);
  if (days < 7) return t('quorvane.time.days-ago', { n: days });
  return dayAndMonth(moment, language);
}
