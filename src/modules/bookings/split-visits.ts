import { compareTexts } from '#/core/compare-texts';
import { toIsoDate } from '#/ui/format/calendar';

import type { Visit } from './schemas';

const MAX_HISTORY_VISITS = 10;

/** What is still to come, soonest first, and everything else, latest first. */
export function splitVisits(visits: readonly Visit[], now: Date): { upcoming: Visit[]; past: Visit[] } {
  const today = toIsoDate(now);
  const isUpcoming = ({ status, date }: Visit) =>
    (status === 'pending' || status === 'confirmed') && date >= today;
  return {
    upcoming: visits.filter(isUpcoming).sort(compareStarts),
    past: visits.filter((visit) => !isUpcoming(visit)).sort((a, b) => compareStarts(b, a)),
  };
}

export function recentHistory(past: readonly Visit[], limit = MAX_HISTORY_VISITS): Visit[] {
  return past.slice(0, limit);
}

function compareStarts(a: Visit, b: Visit): number {
  return compareTexts(a.date + a.startTime, b.date + b.startTime);
}
