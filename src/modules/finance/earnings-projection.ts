import type { DateRange } from '#/core/sync/date-range';
import { roundToCents } from '#/core/round-to-cents';
import { type AgendaBooking, type ArtistService, isPending } from '#/modules/agenda';

import { monthOf, weekOf } from './finance-periods';
import type { EarningsSummary } from './finance-schemas';

type Commission = Pick<ArtistService, 'priceOverride' | 'commissionType' | 'commissionValue'>;

/** What an artist will have earned once the bookings that stand have been done. */
export interface FinanceProjection {
  week: number;
  month: number;
  scheduledThisMonth: number;
}

export function estimatedCommission(terms: Commission | undefined, catalogPrice: number | null): number {
  if (!terms || terms.commissionValue === null) return 0;
  if (terms.commissionType === 'fixed') return terms.commissionValue;
  return roundToCents(((terms.priceOverride ?? catalogPrice ?? 0) * terms.commissionValue) / 100);
}

export function projection({
  today,
  employeeId,
  bookings,
  services,
  catalogPrice,
  earnings,
}: {
  today: string;
  employeeId: string;
  bookings: readonly AgendaBooking[];
  /** The artist's own terms. */
  services: readonly (Commission & Pick<ArtistService, 'serviceId'>)[];
  catalogPrice: (serviceId: string) => number | null;
  earnings: EarningsSummary | null;
}): FinanceProjection {
  const ahead = bookings.filter((booking) => booking.employeeId === employeeId && isPending(booking.status));
  const within = ({ from, to }: DateRange) => ahead.filter(({ date }) => from <= date && date <= to);
  const commissionOf = ({ serviceId }: AgendaBooking) =>
    estimatedCommission(
      services.find((terms) => terms.serviceId === serviceId),
      catalogPrice(serviceId),
    );
  const add = (earned = 0, added: readonly AgendaBooking[]) =>
    added.reduce((sum, booking) => sum + commissionOf(booking), earned);

  const month = within(monthOf(today));
  return {
    week: add(earnings?.thisWeek, within(weekOf(today))),
    month: add(earnings?.thisMonth, month),
    scheduledThisMonth: month.length,
  };
}
