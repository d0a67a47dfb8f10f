import { compareTexts } from '#/core/compare-texts';
import { roundToCents } from '#/core/round-to-cents';
import {
  type AgendaBooking,
  type AgendaService,
  type ArtistService,
  type BookingStatus,
  servicePrice,
} from '#/modules/agenda';
import type { ChargeMessage, ChargeStatus } from '#/modules/cash/records/charge-schemas';
import { isAmount } from '#/modules/cash/records/is-amount';
import { type NumberFormat, parseMoneyInput } from '#/ui/format/money';

import { isChargeable } from './charge-state';

export interface Commission {
  type: ArtistService['commissionType'];
  value: number;
}

/** One service of a visit as it is charged. An amount that can't be read, or is still to be typed, is not-a-number. */
export interface ChargeRow {
  bookingId: string;
  employeeId: string;
  employeeName: string;
  serviceId: string;
  serviceName: string;
  serviceShortCode: string;
  /** YYYY-MM-DD. */
  date: string;
  startTime: string;
  status: BookingStatus;
  chargedAmount: number;
  /** What the booking was to cost. */
  registeredValue: number;
  commissionType: Commission['type'];
  commissionValue: number;
  /** The artist's for this service. */
  usualCommission: Commission | null;
  description: string;
  /** The booking's own, which may be none. */
  note: string | null;
  /** The description was typed here: it becomes the booking's note. */
  isDescribed?: boolean;
  /** What the client gets once the booking is completed. */
  messageIds?: readonly string[];
  /** An earlier charge covered it: it can't change any more. */
  alreadyCharged: boolean;
}

/** What was typed for a row. */
export interface ChargeRowEdit {
  amount?: string;
  commissionType?: Commission['type'];
  commissionValue?: string;
  description?: string;
}

interface ChargeRowSource {
  bookings: readonly AgendaBooking[];
  services: readonly Pick<AgendaService, 'id' | 'name' | 'shortCode'>[];
  /** Null when the artist's terms can't be known. */
  artistServices: (
    employeeId: string,
  ) => readonly Pick<ArtistService, 'serviceId' | 'commissionType' | 'commissionValue'>[] | null;
  artistName: (employeeId: string) => string;
  chargedBookingIds: ReadonlySet<string>;
}

export function buildChargeRows(visit: ChargeRowSource): ChargeRow[] {
  const services = new Map(visit.services.map((service) => [service.id, service]));
  return visit.bookings
    .filter(({ status }) => isChargeable(status))
    .sort((a, b) => compareTexts(a.startTime, b.startTime))
    .map((booking) => {
      const { id, employeeId, serviceId, date, startTime, status } = booking;
      const service = services.get(serviceId);
      const serviceShortCode = service?.shortCode ?? '—';
      const employeeName = visit.artistName(employeeId);
      const artistServices = visit.artistServices(employeeId);
      const terms = artistServices?.find((term) => term.serviceId === serviceId);
      const value = terms?.commissionValue ?? null;
      const usualCommission = terms && value !== null ? { type: terms.commissionType, value } : null;
      const price = servicePrice(booking);
      const alreadyCharged = visit.chargedBookingIds.has(id);
      return {
        bookingId: id,
        employeeId,
        employeeName,
        serviceId,
        serviceName: service?.name ?? '',
        serviceShortCode,
        date,
        startTime,
        status,
        chargedAmount: price,
        registeredValue: price,
        commissionType: usualCommission?.type ?? 'percentage',
        commissionValue: usualCommission?.value ?? (artistServices || alreadyCharged ? 0 : NaN),
        usualCommission,
        note: booking.description,
        description: booking.description ?? `${serviceShortCode} · ${employeeName}`,
        alreadyCharged,
      };
    });
}

export function applyRowEdit(
  row: ChargeRow,
  edit: ChargeRowEdit | undefined,
  format: NumberFormat,
): ChargeRow {
  if (!edit || row.alreadyCharged) return row;
  const read = (text: string | undefined, former: number) =>
    text === undefined ? former : (parseMoneyInput(text, format) ?? NaN);
  const description = edit.description ?? row.description;
  return {
    ...row,
    chargedAmount: read(edit.amount, row.chargedAmount),
    commissionType: edit.commissionType ?? row.commissionType,
    commissionValue: read(edit.commissionValue, row.commissionValue),
    description,
    isDescribed: description !== row.description,
  };
}

export function isInvalidChargeRow(row: ChargeRow): boolean {
  if (row.alreadyCharged) return false;
  const isTooMuch = row.commissionType === 'percentage' && row.commissionValue > 100;
  return !isAmount(row.chargedAmount) || !isAmount(row.commissionValue) || isTooMuch;
}

/** Those that a charge marks as completed. */
export function bookingsToComplete<Booking extends { status: BookingStatus }>(
  bookings: readonly Booking[],
): Booking[] {
  return bookings.filter(({ status }) => isChargeable(status) && status !== 'completed');
}

/** Gives each message to the first of its service, so that the client gets it once, whatever is tried again. */
export function withMessages(rows: readonly ChargeRow[], messages: readonly ChargeMessage[]): ChargeRow[] {
  const toComplete = bookingsToComplete(rows);
  return rows.map((row) => {
    const isFirst = toComplete.find(({ serviceId }) => serviceId === row.serviceId) === row;
    const own = messages.filter(({ serviceId }) => isFirst && serviceId === row.serviceId);
    return { ...row, messageIds: own.map(({ id }) => id) };
  });
}

/** What the visit costs: what was charged of it, and the rows that come new. */
export function totalToCharge(status: ChargeStatus | null | undefined, rows: readonly ChargeRow[]): number {
  const added = rows.filter(({ alreadyCharged }) => !alreadyCharged);
  return roundToCents(
    added.reduce((sum, { chargedAmount }) => sum + chargedAmount, status?.totalCharged ?? 0),
  );
}

/** What the client still has to pay of that. */
export function remainingToPay(status: ChargeStatus | null | undefined, rows: readonly ChargeRow[]): number {
  return Math.max(0, roundToCents(totalToCharge(status, rows) - (status?.totalPaid ?? 0)));
}
