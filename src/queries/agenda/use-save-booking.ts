import { useContainer } from '#/container/use-container';
import { hasFields } from '#/core/has-fields';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { Toggles } from '#/core/toggles';
import {
  type AgendaAccess,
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
  return useRefreshingWrite<NewBooking, CreatedBooking>({
    send: ({ booking, bookingGroupId }) =>
      createAgendaBookingUseCase.execute(companyId, booking, bookingGroupId),
    isDone: async ({ booking: { clientId, employeeId, serviceId, date, startTime } }) => {
      if (!hasEmployee(visible, employeeId)) throw new Error('Nobody here sees whether it is booked.');
      const window = windowForMonth(monthOf(date), today);
      const bookings = await syncAgendaBookingsUseCase.execute(owner, window, { from: date, to: date });
      const isBooked = bookings.find(
        (row) =>
          occupiesSlot(row) &&
          row.startTime === startTime &&
          row.employeeId === employeeId &&
          row.serviceId === serviceId &&
          row.clientId === clientId,
      );
      return isBooked ?? false;
    },
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

type Change = Pick<
  NewBookingInput,
  'employeeId' | 'serviceId' | 'date' | 'startTime' | 'durationMinutes' | 'description'
>;

interface BookingUpdate {
  id: string;
  change: Change;
  ticked: TickedDiscounts;
}

export function useUpdateBooking(companyId: string) {
  const { updateAgendaBookingUseCase, getBookingDetailUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ id, change, ticked }: BookingUpdate) =>
      updateAgendaBookingUseCase.execute(companyId, id, change, ticked),
    isDone: async ({ id, change, ticked }) => {
      const { date, durationMinutes, services, ...booking } = await getBookingDetailUseCase.execute(
        companyId,
        id,
      );
      const held: Change = { ...services[0], date, durationMinutes };
      return (
        hasFields(held, change) &&
        areLaid(ticked.promotionRules, booking.promotionRuleIds) &&
        areLaid(ticked.clientPackages, booking.clientPackageIds)
      );
    },
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

function areLaid(toggles: Toggles, ids: readonly string[]): boolean {
  return Object.keys(toggles).every((id) => ids.includes(id) === toggles[id]);
}
