import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import type { EmployeeSet } from '#/modules/agenda/employee-set';
import type { AgendaBooking, BusinessHours } from '#/modules/agenda/records/types';

import { type DayNotice, dayNotices, type DayNoticesInput } from './day-notices';
import { blocksToCome, type NextBooking, nextBooking } from './next-booking';
import { occupancy, openIntervals } from './open-time';
import { unmarkedBookings } from './unmarked-bookings';

export interface DaySummary {
  count: number;
  /** From 0 to 1; null when nobody works. */
  occupancy: number | null;
  next: NextBooking | null;
  upcoming: AgendaBooking[];
  unmarked: AgendaBooking[];
  notices: DayNotice[];
}

/** What a day looks like. What hangs on the time of day is told of today only. */
export function daySummary({
  date,
  today,
  businessHours,
  recentBookings,
  visible,
  ...rest
}: Omit<DayNoticesInput, 'open'> & {
  date: string;
  today: string;
  businessHours: Pick<BusinessHours, 'startTime' | 'endTime'> | null;
  /** Those of the last days. */
  recentBookings: readonly AgendaBooking[];
  visible: EmployeeSet;
}): DaySummary {
  const { timeline, nowMinutes } = rest;
  const open = openIntervals(timeline, businessHours);
  const isToday = date === today;
  return {
    count: timeline.blocks.filter(({ booking }) => occupiesSlot(booking)).length,
    occupancy: occupancy(timeline, open),
    next: isToday ? nextBooking(timeline, nowMinutes) : null,
    upcoming: isToday ? blocksToCome(timeline, nowMinutes).map(({ booking }) => booking) : [],
    unmarked: isToday ? unmarkedBookings({ bookings: recentBookings, today, nowMinutes, visible }) : [],
    notices: isToday ? dayNotices({ ...rest, open }) : [],
  };
}
