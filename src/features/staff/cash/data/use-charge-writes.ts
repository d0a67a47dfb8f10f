import { useContainer } from '#/container/use-container';
import type { ChargeRequest, ChargeRow, ChargeStatus } from '#/modules/cash';

import { showChargeStatus } from './use-charge-status';
import { useVisitWrite } from './use-money-write';

const NO_CHARGE: ChargeStatus = {
  transactionId: null,
  totalCharged: 0,
  totalPaid: 0,
  remainingBalance: 0,
  chargedBookingIds: [],
};

interface Charge {
  request: ChargeRequest;
  /** What the ledger held of the visit before. */
  status: ChargeStatus;
  key: string;
}

/** Gives what the ledger holds now, and the bookings that could not be marked as completed. */
export function useChargeVisit(companyId: string) {
  const { chargeVisitUseCase } = useContainer();
  return useVisitWrite(
    companyId,
    ({ request, status, key }: Charge) => chargeVisitUseCase.execute(companyId, request, status, key),
    (client, { request: { bookingGroupId, rows }, status }, { result }) => {
      const charged = new Set([...status.chargedBookingIds, ...rows.map(({ bookingId }) => bookingId)]);
      return showChargeStatus(client, companyId, bookingGroupId, {
        ...result,
        chargedBookingIds: [...charged],
      });
    },
  );
}

/** For those that a charge could not complete; gives the bookings that still aren't. */
export function useCompleteBookings(companyId: string) {
  const { completeBookingsUseCase } = useContainer();
  return useVisitWrite(companyId, (rows: readonly ChargeRow[]) =>
    completeBookingsUseCase.execute(companyId, rows),
  );
}

export function useCancelCharge(companyId: string) {
  const { cancelChargeUseCase } = useContainer();
  return useVisitWrite(
    companyId,
    ({ bookingGroupId, today, key }: { bookingGroupId: string; today: string; key: string }) =>
      cancelChargeUseCase.execute(companyId, bookingGroupId, today, key),
    (client, { bookingGroupId }) => showChargeStatus(client, companyId, bookingGroupId, NO_CHARGE),
  );
}
