import { compareTexts } from '#/core/compare-texts';
import { toIsoDate } from '#/ui/format/calendar';

import type { Visit } from './schemas';

const MAX_HISTORY_VISITS = 10;

/** Whether a visit may still be confirmed or cancelled. The server has the last word. */
export function isToCome({ status, date }: Visit, now: Date): boolean {
  return (status === 'pending' || status === 'confirmed') && date >= toIsoDate(now);
}

/** What is still to come, soonest first, and everything else, latest first. */
export function splitVisits(visits: readonly Visit[], now: Date): { upcoming: Visit[]; past: Visit[] } {
  return {
    upcoming: visits.filter((visit) => isToCome(visit, now)).sort(compareStarts),
    past: visits.filter((visit) => !isToCome(visit, now)).sort((a, b) => compareStarts(b, a)),
  };
}

export function recentHistory(past: readonly Visit[], limit = MAX_HISTORY_VISITS): Visit[] {
  return past.slice(0, limit);
}

function compareStarts(a: Visit, b: Visit): number {
  return compareTexts(a.date + a.startTime, b.date + b.startTime);
}
