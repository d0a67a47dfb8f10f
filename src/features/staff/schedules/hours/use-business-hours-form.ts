import { useState } from 'react';

import { useFutureBookings } from '#/features/staff/schedules/use-future-bookings';
import {
  type AgendaAccess,
  bookingsOutsideBusinessHours,
  type BusinessHours,
  NO_CALENDAR_LISTS,
  validBusinessHours,
} from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';

/** The business hours as they are being changed, with the bookings that they would leave outside. */
export function useBusinessHoursForm(access: AgendaAccess, existing: BusinessHours) {
  // What nobody has touched here follows the stored hours, which others may change meanwhile.
  const [changes, setChanges] = useState<Partial<BusinessHours>>({});
  const input = { ...existing, ...changes };
  const { hoursRanges, workOverrides } = useAgendaCalendarLists(access).data ?? NO_CALENDAR_LISTS;
  const { today, bookings, areOld, row } = useFutureBookings(access);
  const conflicts = bookingsOutsideBusinessHours(
    input,
    existing,
    bookings,
    hoursRanges,
    workOverrides,
    today,
  );
  const valid = validBusinessHours(input);
  // Whoever may not see the artists' own hours can't tell which of the bookings lie within them: the server can.
  const isBlocked = conflicts.length > 0 && access.context.weeklyClosures;
  return {
    input,
    change: (changed: Partial<BusinessHours>) => setChanges((current) => ({ ...current, ...changed })),
    valid,
    conflictRows: conflicts.map(row),
    areBookingsOld: areOld,
    ready: valid && !isBlocked,
  };
}
