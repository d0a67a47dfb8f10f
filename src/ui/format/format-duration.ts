import type { t } from '#/core/texts/t';

/** «45 min», «1 h» or «1 h 15 min» in the app's language. */
export function formatDuration(minutes: number, translate: typeof t): string {
  const h = Math.floor(minutes / 60);
  const m = minutes % 60;
  if (h === 0) return translate('quorvane.common.duration-min', { m });
  return m === 0
    ? translate('quorvane.common.duration-h', { h })
    : translate('quorvane.common.duration-h-min', { h, m });
}
