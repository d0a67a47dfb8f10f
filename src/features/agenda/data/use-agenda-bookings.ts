import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { DateRange } from '#/core/sync/date-range';
import {
  AGENDA_COLLECTIONS,
  type AgendaBooking,
  type AgendaOwner,
  type AgendaWindow,
  bookingsInMonth,
  bookingsOn,
  windowForMonth,
} from '#/modules/agenda';
import { monthOf, type YearMonth } from '#/ui/format/calendar';

import { agendaKey } from './agenda-key';
import { useDeviceDate } from './use-device-date';
import { useWindowRows } from './use-window-rows';

/** The bookings of a window, or of several in a row. */
export function useAgendaBookings(
  owner: AgendaOwner,
  ...windows: AgendaWindow[]
): LocalFirstResult<AgendaBooking[]> {
  const { getLocalAgendaBookingsUseCase, syncAgendaBookingsUseCase, getAgendaBookingsSyncedAtUseCase } =
    useContainer();
  const { companyId, scope, members = '' } = owner;
  return useWindowRows(
    [...agendaKey(companyId), scope, 'bookings', windows[0]?.from, windows.at(-1)?.to, members],
    AGENDA_COLLECTIONS.bookings,
    windows,
    {
      readLocal: (window) => getLocalAgendaBookingsUseCase.execute(owner, window),
      sync: (window) => syncAgendaBookingsUseCase.execute(owner, window),
      syncedAt: (window) => getAgendaBookingsSyncedAtUseCase.execute(owner, window),
    },
  );
}

/** The bookings of a month. Whether they are there yet is told of the whole window that it lies in. */
export function useAgendaMonth(
  owner: AgendaOwner,
  month: YearMonth,
  today?: string,
): LocalFirstResult<readonly AgendaBooking[]> {
  const deviceDate = useDeviceDate();
  const bookings = useAgendaBookings(owner, windowForMonth(month, today ?? deviceDate));
  return { ...bookings, data: bookings.data && bookingsInMonth(bookings.data, month) };
}

/** The bookings of some days in a row, the first and the last included. */
export function useBookingsBetween(
  owner: AgendaOwner,
  { from, to }: DateRange,
): LocalFirstResult<readonly AgendaBooking[]> {
  const bookings = useAgendaBookings(owner, windowForMonth(monthOf(to), useDeviceDate()));
  return {
    ...bookings,
    data: bookings.data && bookings.data.filter(({ date }) => from <= date && date <= to),
  };
}

/** The bookings of a day, in their order. */
export function useAgendaDay(
  owner: AgendaOwner,
  date: string,
  today?: string,
): LocalFirstResult<readonly AgendaBooking[]> {
  const deviceDate = useDeviceDate();
  const bookings = useAgendaBookings(owner, windowForMonth(monthOf(date), today ?? deviceDate));
  return { ...bookings, data: bookings.data && bookingsOn(bookings.data, date) };
}
