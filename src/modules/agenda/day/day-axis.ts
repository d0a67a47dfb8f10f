import { type MinuteRange, minutesOf } from '#/modules/agenda/minute-range';
import type { AgendaBooking, CalendarLists } from '#/modules/agenda/records/types';
import { weekdayOf } from '#/ui/format/calendar';
import { MINUTES_PER_DAY } from '#/ui/format/times';

const USUAL_HOURS = { startTime: '08:00', endTime: '20:00' };

/** The whole hours that a day shows: those set for its weekday, else the business's, and all of its bookings. */
export function dayAxis(
  date: string,
  { viewRanges, businessHours }: Pick<CalendarLists, 'viewRanges' | 'businessHours'>,
  bookings: readonly AgendaBooking[],
): MinuteRange {
  const weekday = weekdayOf(date);
  const ranges = viewRanges.filter(({ daysOfWeek }) => daysOfWeek.includes(weekday));
  const hours = ranges.length > 0 ? ranges : [businessHours ?? USUAL_HOURS];
  const shown = [...hours, ...bookings].map((item) => minutesOf(item));
  return {
    start: Math.floor(Math.min(...shown.map(({ start }) => start)) / 60) * 60,
    end: Math.min(Math.ceil(Math.max(...shown.map(({ end }) => end)) / 60) * 60, MINUTES_PER_DAY),
  };
}
