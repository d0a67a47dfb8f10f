import { compareTexts } from '#/core/compare-texts';
import { visibleBookings } from '#/modules/agenda/access/visibility';
import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import type { DayTimeline } from '#/modules/agenda/day/build-day-timeline';
import type { EmployeeSet } from '#/modules/agenda/employee-set';
import { bookingsInMonth } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking, BookingStatus } from '#/modules/agenda/records/types';
import { monthOf } from '#/ui/format/calendar';

export interface TodayCounts {
  scheduled: number;
  completed: number;
  /** Of those that were marked, from 0 to 1; null while none is. */
  noShowRate: number | null;
}

export function todayCounts({ blocks }: Pick<DayTimeline, 'blocks'>): TodayCounts {
  const countOf = (status: BookingStatus) => blocks.filter(({ booking }) => booking.status === status).length;
  const completed = countOf('completed');
  const noShows = countOf('no-show');
  const marked = completed + noShows;
  return {
    scheduled: blocks.filter(({ booking }) => occupiesSlot(booking)).length,
    completed,
    noShowRate: marked === 0 ? null : noShows / marked,
  };
}

export interface ServiceCount {
  serviceId: string;
  count: number;
}

/** The services that were given most often this month. */
export function topServicesOfMonth({
  bookings,
  today,
  visible,
  limit = 4,
}: {
  bookings: readonly AgendaBooking[];
  today: string;
  visible: EmployeeSet;
  limit?: number;
}): ServiceCount[] {
  const counts = new Map<string, number>();
  for (const { serviceId, status } of visibleBookings(bookingsInMonth(bookings, monthOf(today)), visible)) {
    if (status === 'completed') counts.set(serviceId, (counts.get(serviceId) ?? 0) + 1);
  }
  return [...counts]
    .map(([serviceId, count]) => ({ serviceId, count }))
    .sort((a, b) => b.count - a.count || compareTexts(a.serviceId, b.serviceId))
    .slice(0, limit);
}
