import { useId } from 'react';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import {
  type AgendaAccess,
  type BookingChanges,
  type CreatedBooking,
  hasEmployee,
  type NewBookingInput,
  occupiesSlot,
  type TickedDiscounts,
  windowForMonth,
} from '#/modules/agenda';
import { monthOf } from '#/ui/format/calendar';

import { agendaKey } from './agenda-key';
import { useDeviceDate } from './use-device-date';

interface NewBooking {
  booking: NewBookingInput;
  /** The visit that it joins. */
  bookingGroupId: string | null;
}

/** The server would book twice what is sent twice: a lost answer is looked for in the agenda. */
export function useCreateBooking({ owner, visible }: AgendaAccess) {
  const { createAgendaBookingUseCase, syncAgendaBookingsUseCase } = useContainer();
  const { companyId } = owner;
  const today = useDeviceDate();
  const form = useId();
  const findBooked = async ({ booking, bookingGroupId }: NewBooking) => {
    const { clientId, employeeId, serviceId, date, startTime } = booking;
    if (!hasEmployee(visible, employeeId)) throw new Error('Nobody here sees whether it is booked.');
    const window = windowForMonth(monthOf(date), today);
    // A visit may have been moved meanwhile, and what joins it with it.
    const dates = bookingGroupId === null ? { from: date, to: date } : undefined;
    const bookings = await syncAgendaBookingsUseCase.execute(owner, window, dates);
    const isBooked = bookings.find(
      (row) =>
        occupiesSlot(row) &&
        row.startTime === startTime &&
        row.employeeId === employeeId &&
        row.serviceId === serviceId &&
        row.clientId === clientId &&
        (bookingGroupId === null || row.bookingGroupId === bookingGroupId),
    );
    return isBooked ?? false;
  };
  return useRefreshedWrite({
    send: (asked: NewBooking) => {
      const { booking, bookingGroupId } = asked;
      // What nobody here can look up would stay in doubt: that ends with the form.
      const doubt = hasEmployee(visible, booking.employeeId) || form;
      return settleWrite<CreatedBooking>({
        asked: ['createAgendaBooking', companyId, booking, bookingGroupId, doubt],
        send: () => createAgendaBookingUseCase.execute(companyId, booking, bookingGroupId),
        isDone: () => findBooked(asked),
      });
    },
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

interface BookingUpdate {
  id: string;
  change: BookingChanges;
  ticked: TickedDiscounts;
}

export function useUpdateBooking(companyId: string) {
  const { updateAgendaBookingUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, change, ticked }: BookingUpdate) =>
      updateAgendaBookingUseCase.execute(companyId, id, change, ticked),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}
