import { useRouter } from 'expo-router';

import { useCompanyClock } from '#/modules/accounts';
import type { BookingDetail } from '#/modules/agenda';
import { type ChargeState, isChargeable, visitChargeEntry, visitChargeState } from '#/modules/cash';
import { useCanCharge } from '#/queries/charge-statuses/use-can-charge';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';

export type BookingCharge = ReturnType<typeof useBookingCharge>;

/** How the charge of a booking's visit stands, and the way there. */
export function useBookingCharge(companyId: string, { bookingGroupId, date, services }: BookingDetail) {
  const router = useRouter();
  const { today } = useCompanyClock();
  const canBill = useCanCharge(companyId);
  const { data: statuses } = useChargeStatuses(companyId, date.slice(0, 7), canBill);
  const status = statuses?.get(bookingGroupId);
  const state: ChargeState = statuses ? visitChargeState(status, services) : 'unread';
  const anyChargeable = services.some((service) => isChargeable(service.status));
  const entry = visitChargeEntry({ canBill, state, anyChargeable, visitDate: date, today });
  return {
    status,
    state,
    isShown: entry.show,
    /** The opened booking is charged, as far as the person may know. */
    isCovered: canBill && status?.chargedBookingIds.includes(services[0].id) === true,
    open: () =>
      router.push({
        pathname: '/cobro',
        params: { group: bookingGroupId, date, ...(entry.cashToday && { cashToday: '1' }) },
      }),
  };
}
