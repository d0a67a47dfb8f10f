import { roundToCents } from '#/core/round-to-cents';
import type { ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { type BookingStatus, servicePrice, type VisitService } from '#/modules/agenda';

/** "none": nothing is charged; "pending": something is still to be charged or paid; "unread": nobody knows yet. */
export type ChargeState = 'none' | 'pending' | 'paid' | 'unread';

type Service = Pick<VisitService, 'id' | 'status' | 'price' | 'finalPrice'>;
type KnownStatus = ChargeStatus | null | undefined;

/** Sums of money that differ by less are the same. */
export const MONEY_TOLERANCE = 0.001;

export function isChargeable(status: BookingStatus): boolean {
  return status !== 'no-show' && status !== 'cancelled';
}

export function isOwed(status: KnownStatus): boolean {
  return (status?.remainingBalance ?? 0) > MONEY_TOLERANCE;
}

/** What the totals say. `visitChargeState` also looks at the visit's services. */
export function chargeStateOf(status: KnownStatus): Exclude<ChargeState, 'unread'> {
  if (!status || status.totalCharged <= 0) return 'none';
  return isOwed(status) ? 'pending' : 'paid';
}

/** Where a visit stands: one with a service that no charge covers isn't paid yet, and one that was free is. */
export function visitChargeState(
  charge: KnownStatus,
  services: readonly Service[],
): Exclude<ChargeState, 'unread'> {
  const state = chargeStateOf(charge);
  if (unchargedServices(charge, services).length > 0) return state === 'none' ? 'none' : 'pending';
  return services.some(({ status }) => isChargeable(status)) && !isOwed(charge) ? 'paid' : state;
}

/** What is owed of the visit, and what its uncharged services cost. */
export function amountToCollect(status: KnownStatus, services: readonly Service[]): number {
  const uncharged = unchargedServices(status, services).map(servicePrice);
  return Math.max(
    0,
    roundToCents(uncharged.reduce((sum, price) => sum + price, status?.remainingBalance ?? 0)),
  );
}

/** The services that may be charged and no charge covers. */
export function unchargedServices<S extends Pick<Service, 'id' | 'status'>>(
  charge: KnownStatus,
  services: readonly S[],
): S[] {
  return services.filter(({ id, status }) => isChargeable(status) && !charge?.chargedBookingIds.includes(id));
}

/** Whether nobody has charged or paid anything in between, be it a free service. */
export function isSameCharge(newest: ChargeStatus, known: KnownStatus): boolean {
  const { totalCharged = 0, totalPaid = 0, chargedBookingIds = [] } = known ?? {};
  return (
    Math.abs(newest.totalCharged - totalCharged) < MONEY_TOLERANCE &&
    Math.abs(newest.totalPaid - totalPaid) < MONEY_TOLERANCE &&
    [...newest.chargedBookingIds].sort().join() === [...chargedBookingIds].sort().join()
  );
}

/** Whether the visit has been charged before. */
export function chargeLocked(status: KnownStatus): boolean {
  return chargeStateOf(status) !== 'none';
}

export function chargedBookingIdsOf(statuses: Iterable<ChargeStatus>): Set<string> {
  return new Set(Array.from(statuses).flatMap(({ chargedBookingIds }) => chargedBookingIds));
}

interface VisitToEnter {
  canBill: boolean;
  state: ChargeState;
  anyChargeable: boolean;
  visitDate: string;
  today: string;
}

/** Whether a visit leads to its charge, and whether that goes on today's register. */
export function visitChargeEntry({ canBill, state, anyChargeable, visitDate, today }: VisitToEnter) {
  const isCharged = state === 'pending' || state === 'paid';
  return {
    show: canBill && (isCharged || (anyChargeable && visitDate <= today)),
    cashToday: visitDate !== today,
  };
}
