import { useState } from 'react';

import { isMissing } from '#/core/http/http-error';
import { useChargeStatus } from '#/features/staff/cash/data/use-charge-status';
import { useRegisterDay } from '#/features/staff/cash/data/use-register-day';
import type { AgendaAccess, AgendaBooking } from '#/modules/agenda';
import { type ChargeStatus, unchargedServices } from '#/modules/cash';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useToldBooking } from '#/queries/agenda/use-booking-detail';

import type { Visit } from './charged-bookings';
import { useWasRead } from './use-was-read';

export interface VisitAddress {
  access: AgendaAccess;
  group: string;
  /** All dates YYYY-MM-DD. */
  date: string;
  today: string;
  /** The money goes on today's register, whatever day the visit was. */
  cashToday: boolean;
}

interface VisitToCharge {
  /** By their start, as soon as the agenda has them. */
  bookings: readonly AgendaBooking[];
  /** Null until everything is known that decides what is charged. */
  visit: Visit | null;
  /** What the ledger has of a visit that is deleted; null as long as its bookings may be somewhere. */
  goneCharge: ChargeStatus | null;
  /** The artists' commissions are the usual ones: else they have to be typed. */
  knowsTerms: boolean;
  /** On whose register the money goes. */
  cashDay: string;
  isPending: boolean;
  /** What is missing could not be read. */
  isFailed: boolean;
  refetch: () => Promise<unknown>;
}

/** A visit as the agenda and the ledger have it. */
export function useVisitToCharge({ access, group, date, today, cashToday }: VisitAddress): VisitToCharge {
  const { owner } = access;
  const day = useAgendaDay(owner, date, today);
  const status = useChargeStatus(owner.companyId, group);
  // They tell the artists' commissions.
  const lists = useAgendaCalendarLists(access, []);
  const wasDayRead = useWasRead(day);
  const knowsTerms = useWasRead(lists);
  const isPast = date < today;
  const register = useRegisterDay(owner.companyId, isPast ? date : '', null);

  const bookings = (day.data ?? []).filter(({ bookingGroupId }) => bookingGroupId === group);
  const isFound = bookings.length > 0;
  // What was charged before costs what the ledger says. All else is charged at the agenda's price.
  const hasNewCharge = unchargedServices(status.data, bookings).length > 0;
  const isPriced = wasDayRead || (isFound && !hasNewCharge);
  // A past day takes money as long as nobody has closed it. One that was closed may still say that it is open.
  const { isOpen, isClosed } = register.data?.day ?? {};
  const goesOnToday = isPast && register.data ? !isOpen || isClosed : cashToday;
  // A visit that was moved, or can't be read, isn't there either.
  const [chargedId] = status.data?.chargedBookingIds ?? [];
  const isSought = !isFound && wasDayRead && chargedId !== undefined;
  const booking = useToldBooking(owner.companyId, chargedId ?? '', isSought);
  // It stays so: a charge that was taken back names no booking to ask for.
  const [isGone, setGone] = useState(false);
  if (!isGone && isSought && isMissing(booking.error)) setGone(true);
  const isPending =
    status.isPending ||
    (isSought && booking.isPending) ||
    (isPast && register.isPending) ||
    !(isPriced || day.isSyncSettled) ||
    (hasNewCharge && !lists.isSyncSettled);
  return {
    bookings,
    visit: status.data && isFound && isPriced ? { group, bookings, status: status.data } : null,
    goneCharge: (isGone && !isFound && status.data) || null,
    knowsTerms,
    cashDay: goesOnToday ? today : date,
    isPending,
    isFailed: !status.data || day.isSyncFailed,
    refetch: () =>
      Promise.all([day.refetch(), status.refetch(), lists.refetch(), isPast && register.refetch()]),
  };
}
