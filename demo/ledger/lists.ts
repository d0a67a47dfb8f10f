/*
 * Works out the lists that the app syncs, from a company's book and the world's bookings.
 * Registers, cutoffs and recurring expenses go out as the book holds them, while the charge
 * statuses are computed from its entries. Debts and unbilled visits are then derived from those
 * statuses, which is why these come first. Nothing is kept between calls.
 */
import { compareTexts } from '../../src/core/compare-texts';
import { type AgendaRow, toAgendaRow } from '../agenda-row';
import { todayAt } from '../companies';
import type { Booking, Company } from '../records';
import type { World } from '../world';

import { bookOf } from './book';
import { toChargeStatus, visitAccounts } from './visit-accounts';

/** What the app syncs of a book. What stands before the stroke is what it's told of when the list changes. */
export const LEDGER_LISTS = {
  registers: 'ledger/registers',
  statuses: 'ledger/statuses',
  debts: 'ledger/debts',
  entries: 'ledger/entries',
  cutoffs: 'ledger/cutoffs',
  recurringExpenses: 'ledger/recurringExpenses',
  unbilled: 'unbilledVisits/visits',
} as const;

/**
 * Taken from what the function returns, so a field added or renamed there changes this type and
 * its users as well.
 */
export type StatusRow = ReturnType<typeof statusesOf>[number];
export type DebtRow = ReturnType<typeof debtsOf>[number];

export function ledgerListsOf(company: Company, world: World): Record<string, { id: string }[]> {
  const { registers, entries, cutoffs, recurringExpenses } = bookOf(company, world);
  const statuses = statusesOf(company, world);
  return {
    [LEDGER_LISTS.registers]: registers,
    // Only ever grows: how long it is tells whether it changed.
    [LEDGER_LISTS.entries]: [{ id: String(entries.length) }],
    [LEDGER_LISTS.cutoffs]: cutoffs,
    [LEDGER_LISTS.recurringExpenses]: recurringExpenses,
    [LEDGER_LISTS.statuses]: statuses,
    [LEDGER_LISTS.debts]: debtsOf(statuses),
    [LEDGER_LISTS.unbilled]: unbilledVisits(company, world, statuses),
  };
}

/** By the day of the visit, whenever it was charged. */
function statusesOf(company: Company, world: World) {
  // Of a visit with several bookings the last one stays here, and only its date is used. Without a
  // booking, the day of the first charge stands in.
  const visits = new Map(world.bookings.map((booking) => [booking.groupId, booking]));
  return [...visitAccounts(bookOf(company, world)).values()].map((account) => ({
    id: account.visitId,
    bookingGroupId: account.visitId,
    date: visits.get(account.visitId)?.date ?? account.date,
    clientId: account.clientId,
    ...toChargeStatus(account),
  }));
}

/**
 * A visit that is paid in full or overpaid is no debt: 50 charged with 20 paid leaves 30 and is
 * listed, 50 with 50 paid leaves 0 and isn't. The date goes out under another name, and the
 * booking ids are dropped.
 */
function debtsOf(statuses: readonly StatusRow[]) {
  return statuses
    .filter(({ remainingBalance }) => remainingBalance > 0)
    .map(({ date: serviceDate, chargedBookingIds: _, ...status }) => ({ ...status, serviceDate }));
}

/** Whoever has come, and whom nobody has charged anything. */
function unbilledVisits(company: Company, world: World, statuses: readonly StatusRow[]) {
  const today = todayAt(company);
  // Having a status isn't enough, since a visit whose charge was cancelled has one too. Only a
  // charge in force leaves booking ids in it, so a cancelled visit is listed as unbilled again.
  const charged = new Set(
    statuses.flatMap(({ id, chargedBookingIds }) => (chargedBookingIds.length > 0 ? id : [])),
  );
  const visits = new Map<string, Booking[]>();
  for (const booking of world.bookings) {
    if (booking.companyId !== company.id || booking.date > today || charged.has(booking.groupId)) continue;
    visits.set(booking.groupId, [...(visits.get(booking.groupId) ?? []), booking]);
  }
  // One chargeable booking brings in the whole visit, along with its cancelled bookings and
  // no-shows. The rows are sorted by start time first, because the visit takes its date and client
  // from the earliest.
  return [...visits].flatMap(([id, bookings]) => {
    if (!bookings.some(isChargeable)) return [];
    const rows = bookings
      .map((booking) => toAgendaRow(booking, world))
      .sort((a, b) => compareTexts(a.startTime, b.startTime)) as [AgendaRow, ...AgendaRow[]];
    const { bookingGroupId, date, clientId, clientName } = rows[0];
    return { id, bookingGroupId, date, clientId, clientName, bookings: rows };
  });
}

function isChargeable({ status }: Booking): boolean {
  return status !== 'noShow' && status !== 'cancelled';
}
