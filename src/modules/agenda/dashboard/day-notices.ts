import type { DayTimeline } from '#/modules/agenda/day/build-day-timeline';
import { contains, type MinuteRange, subtractRanges } from '#/modules/agenda/minute-range';

import { bookedRanges } from './open-time';

/** What lies ahead today, in minutes of the day. `allDay` tells that it takes all of the day that is shown. */
export type DayNotice = MinuteRange &
  (
    | { kind: 'free' }
    | { kind: 'closed'; allDay: boolean }
    | { kind: 'absent'; employeeId: string; allDay: boolean }
  );

const MIN_FREE_MINUTES = 30;

export interface DayNoticesInput {
  timeline: DayTimeline;
  /** When the artist of each column works (`openIntervals`). */
  open: readonly MinuteRange[][];
  nowMinutes: number;
  /** The person sees nobody else's bookings. */
  ownOnly: boolean;
  ownEmployeeId: string | null;
}

/** Who is away and when the business is closed; for those who see only themselves, when they are free. */
export function dayNotices(input: DayNoticesInput): DayNotice[] {
  return input.ownOnly ? freeGaps(input) : absencesAhead(input);
}

function freeGaps({ timeline, open, nowMinutes, ownEmployeeId }: DayNoticesInput): DayNotice[] {
  const column = timeline.columns.findIndex((employeeId) => employeeId === ownEmployeeId);
  const taken = [{ start: 0, end: nowMinutes }, ...bookedRanges(timeline, column)];
  return subtractRanges(open[column] ?? [], taken)
    .filter(({ start, end }) => end - start >= MIN_FREE_MINUTES)
    .map((gap) => ({ kind: 'free', ...gap }));
}

function absencesAhead({ timeline, nowMinutes }: DayNoticesInput): DayNotice[] {
  const { axis, columns, absences } = timeline;
  return absences
    .filter(({ kind, end }) => kind !== 'off-hours' && end > nowMinutes)
    .sort((a, b) => a.start - b.start)
    .map(({ column, start, end }) => {
      const span = { start, end, allDay: contains({ start, end }, axis) };
      return column === null
        ? { kind: 'closed', ...span }
        : { kind: 'absent', employeeId: columns[column]!, ...span };
    });
}
