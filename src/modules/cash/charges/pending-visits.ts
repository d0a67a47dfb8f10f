import { compareTexts } from '#/core/compare-texts';
import { roundToCents } from '#/core/round-to-cents';
import { type AgendaBooking, servicePrice } from '#/modules/agenda';
import type { ChargeStatus, UnbilledVisit } from '#/modules/cash/records/charge-schemas';

import { amountToCollect, isChargeable, MONEY_TOLERANCE, unchargedServices } from './charge-state';

/** What is still owed of a visit that was charged. */
export interface PendingBalance {
  bookingGroupId: string;
  date: string;
  clientId: string | null;
  totalPaid: number;
  remaining: number;
}

/** A visit that is over and not paid for. */
export interface PendingVisit {
  kind: 'unbilled' | 'balance';
  bookingGroupId: string;
  date: string;
  clientName: string | null;
  /** Of its first booking. As its bookings, it is known of an unbilled visit only. */
  startTime: string | null;
  bookings: AgendaBooking[];
  amount: number;
  isPartlyPaid: boolean;
}

/** What is to be collected of the visits up to today that got another service after they had been charged. */
export function balancesOfExtended(
  bookings: readonly AgendaBooking[],
  statuses: ReadonlyMap<string, ChargeStatus>,
  today: string,
): PendingBalance[] {
  const added = new Map<string, AgendaBooking[]>();
  for (const booking of bookings) {
    const { bookingGroupId, date } = booking;
    const status = statuses.get(bookingGroupId);
    if (date > today || !status?.chargedBookingIds.length) continue;
    const uncharged = unchargedServices(status, [booking]);
    if (uncharged.length > 0) added.set(bookingGroupId, [...(added.get(bookingGroupId) ?? []), ...uncharged]);
  }
  return Array.from(added, ([bookingGroupId, services]) => {
    const { date, clientId } = services[0]!;
    const status = statuses.get(bookingGroupId)!;
    const remaining = amountToCollect(status, services);
    return { bookingGroupId, date, clientId, totalPaid: status.totalPaid, remaining };
  });
}

/** The latest first. A visit that is owed for is listed once, whatever else is said of it. */
export function pendingVisits({
  unbilled,
  balances,
  today,
  clientName,
}: {
  unbilled: readonly UnbilledVisit[];
  balances: readonly PendingBalance[];
  today: string;
  clientName: (clientId: string) => string | null;
}): PendingVisit[] {
  const owed = balances.filter(({ remaining }) => remaining > MONEY_TOLERANCE);
  const owedIds = new Set(owed.map(({ bookingGroupId }) => bookingGroupId));
  const visits = [
    ...unbilled
      .filter(({ date, bookingGroupId }) => date <= today && !owedIds.has(bookingGroupId))
      .filter(({ bookings }) => bookings.some(({ status }) => isChargeable(status)))
      .map(unbilledItem),
    ...owed.map(({ bookingGroupId, date, clientId, totalPaid, remaining }): PendingVisit => ({
      kind: 'balance',
      bookingGroupId,
      date,
      startTime: null,
      bookings: [],
      clientName: clientId === null ? null : clientName(clientId),
      amount: roundToCents(remaining),
      isPartlyPaid: totalPaid > 0,
    })),
  ];
  return visits.sort(
    (a, b) =>
      compareTexts(b.date, a.date) ||
      compareTexts(b.startTime ?? '', a.startTime ?? '') ||
      compareTexts(a.bookingGroupId, b.bookingGroupId),
  );
}

function unbilledItem({ bookingGroupId, date, clientName, bookings }: UnbilledVisit): PendingVisit {
  const byStart = [...bookings].sort((a, b) => compareTexts(a.startTime, b.startTime));
  const prices = byStart.filter(({ status }) => isChargeable(status)).map(servicePrice);
  return {
    kind: 'unbilled',
    bookingGroupId,
    date,
    clientName,
    bookings: byStart,
    startTime: byStart[0]?.startTime ?? null,
    amount: roundToCents(prices.reduce((sum, price) => sum + price, 0)),
    isPartlyPaid: false,
  };
}

export function pendingTotal(visits: readonly PendingVisit[]): number {
  return roundToCents(visits.reduce((sum, { amount }) => sum + amount, 0));
}

export interface PendingDay {
  date: string;
  items: PendingVisit[];
}

/** The visits of each date, in their order. */
export function byDay(visits: readonly PendingVisit[]): PendingDay[] {
  const days: PendingDay[] = [];
  for (const visit of visits) {
    const last = days.at(-1);
    if (last?.date === visit.date) last.items.push(visit);
    else days.push({ date: visit.date, items: [visit] });
  }
  return days;
}
