import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import type { DayTimeline } from '#/modules/agenda/day/build-day-timeline';
import { mergeRanges, type MinuteRange, minutesOf, subtractRanges } from '#/modules/agenda/minute-range';
import type { BusinessHours } from '#/modules/agenda/records/types';

/** When the artist of each column works on the day that is laid out. */
export function openIntervals(
  { axis, columns, absences }: DayTimeline,
  businessHours: Pick<BusinessHours, 'startTime' | 'endTime'> | null,
): MinuteRange[][] {
  return columns.map((employeeId, column) => {
    const away = absences.filter((absence) =>
      absence.column === null ? !absence.except?.includes(employeeId) : absence.column === column,
    );
    // Own hours hold in place of those of the business, and what lies outside them is cut away as well.
    const hasOwnHours = away.some(({ kind }) => kind === 'off-hours');
    return subtractRanges([businessHours && !hasOwnHours ? minutesOf(businessHours) : axis], away);
  });
}

/** When the artist of a column is booked; several bookings at once count as one. */
export function bookedRanges({ blocks }: Pick<DayTimeline, 'blocks'>, column: number): MinuteRange[] {
  return mergeRanges(blocks.filter((block) => block.column === column && occupiesSlot(block.booking)));
}

/** How much of the artists' open time is booked, from 0 to 1; null when nobody works. */
export function occupancy(timeline: DayTimeline, open: readonly MinuteRange[][]): number | null {
  const openMinutes = sumOf(open.flat());
  if (openMinutes === 0) return null;
  const booked = timeline.columns.flatMap((_, column) => bookedRanges(timeline, column));
  return Math.min(1, sumOf(booked) / openMinutes);
}

function sumOf(ranges: readonly MinuteRange[]): number {
  return ranges.reduce((sum, { start, end }) => sum + end - start, 0);
}
