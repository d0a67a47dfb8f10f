import { useContainer } from '#/container/use-container';
import type { RowPart } from '#/core/database/row-store';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { DateRange } from '#/core/sync/date-range';
import {
  AGENDA_COLLECTIONS,
  type AgendaBooking,
  type AgendaOwner,
  type AgendaWindow,
  agendaWindow,
  bookingsOn,
  windowsBetween,
} from '#/modules/agenda';
import { monthRange, shiftDate, type YearMonth } from '#/ui/format/calendar';

import { agendaKey } from './agenda-key';
import { useDeviceDate } from './use-device-date';
import { useWindowRows } from './use-window-rows';

/** The bookings of some days in a row, the first and the last included. */
export function useBookingsBetween(
  owner: AgendaOwner,
  { from, to }: DateRange,
  today?: string,
  enabled?: boolean,
): LocalFirstResult<AgendaBooking[]> {
  const deviceDate = useDeviceDate();
  return useBookings(owner, windowsBetween(from, to, today ?? deviceDate), { from, to }, { enabled });
}

export function useAgendaMonth(
  owner: AgendaOwner,
  month: YearMonth,
  today?: string,
): LocalFirstResult<AgendaBooking[]> {
  return useBookingsBetween(owner, monthRange(month), today);
}

/** The bookings of a day, in their order. Those of the days beside it are read ahead. */
export function useAgendaDay(
  owner: AgendaOwner,
  date: string,
  today?: string,
): LocalFirstResult<readonly AgendaBooking[]> {
  const deviceDate = useDeviceDate();
  const windows = windowsBetween(date, date, today ?? deviceDate);
  const dayAt = (days: number) => ({ from: shiftDate(date, days), to: shiftDate(date, days) });
  const bookings = useBookings(owner, windows, dayAt(0), { ahead: [dayAt(1), dayAt(-1)] });
  return { ...bookings, data: bookings.data && bookingsOn(bookings.data, date) };
}

/**
 * The bookings of a visit, perhaps among others: those that lie in the same months as its date, or in the months around
 * today. The visit is named by its own id, or by that of one of its bookings.
 */
export function useVisitBookings(
  owner: AgendaOwner,
  visit: string,
  date?: string | null,
): LocalFirstResult<AgendaBooking[]> {
  const today = useDeviceDate();
  const windows = date ? windowsBetween(date, date, today) : [agendaWindow(today)];
  return useBookings(owner, windows, { visit });
}

function useBookings(
  owner: AgendaOwner,
  windows: AgendaWindow[],
  part: RowPart,
  options?: { ahead?: readonly RowPart[]; enabled?: boolean },
): LocalFirstResult<AgendaBooking[]> {
  const { getLocalAgendaBookingsUseCase, syncAgendaBookingsUseCase, getAgendaBookingsSyncedAtUseCase } =
    useContainer();
  const { companyId, scope, members = '' } = owner;
  return useWindowRows(
    [...agendaKey(companyId), scope, 'bookings', windows[0]?.from, windows.at(-1)?.to, members],
    AGENDA_COLLECTIONS.bookings,
    windows,
    part,
    {
      readLocal: (window, within) => getLocalAgendaBookingsUseCase.execute(owner, window, within),
      sync: (window) => syncAgendaBookingsUseCase.execute(owner, window, null),
      syncedAt: (window) => getAgendaBookingsSyncedAtUseCase.execute(owner, window),
    },
    options,
  );
}
