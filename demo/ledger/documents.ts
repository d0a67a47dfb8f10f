/*
 * Builds the printable documents from a book: a receipt for one transaction, statements of an
 * account, and the money movements of a range. All but the receipt go through one list builder,
 * which filters the entries of an account and takes each amount from that account's side. Nothing
 * here changes the book.
 */
import type { DateRange } from '../../src/core/sync/date-range';
import { monthOf } from '../../src/modules/finance/finance-periods';

import { type Account, amountFor, type Book, type Cutoff, type Entry, isInForce } from './book';
import { isWithin } from './figures';
import { entriesOf } from './party-lines';

/** What is printed. Amounts are in cents. */
export interface Document {
  title: string;
  about: string;
  rows: [text: string, amount: number][];
  total: [text: string, amount: number];
}

/**
 * Gives null when no entry of the transaction is in force.
 */
export function receiptOf(book: Book, transactionId: string, about: string): Document | null {
  const entries = book.entries.filter((entry) => entry.transactionId === transactionId && isInForce(entry));
  const [first] = entries;
  if (!first) return null;
  // A visit on the first entry makes the whole receipt one of a charge. Payments are then shown as
  // negative and the total is what is left: 5000 charged and 2000 paid gives rows of 5000 and
  // -2000 and a total of 3000.
  const isCharge = Boolean(first.visitId);
  const charges = entries.filter(({ type }) => type === 'serviceCharge');
  const payments = entries.filter(({ to, from }) => to === 'money' || from === 'money');
  return {
    title: isCharge ? 'Recibo de cobro' : 'Recibo de pago',
    about,
    rows: [
      ...charges.map(({ service, amount }) => toRow(service!.description, amount)),
      ...payments.map((entry) =>
        toRow(isCharge ? 'Pagado' : entry.description, isCharge ? -entry.amount : entry.amount),
      ),
    ],
    total: isCharge ? ['Por pagar', sumOf(charges) - sumOf(payments)] : ['Total', sumOf(payments)],
  };
}

export function statementOf(
  book: Book,
  account: Account,
  about: string,
  date: string,
  type?: Entry['type'],
): Document {
  const month = monthOf(date);
  const isWanted = (entry: Entry) => isWithin(month, entry) && (!type || entry.type === type);
  return listOf(book, account, isWanted, {
    title: type === 'commission' ? 'Comisiones del mes' : 'Estado de cuenta',
    about: `${about} · ${month.from} – ${month.to}`,
  });
}

/** What led from the cutoff before to this one. */
export function cutoffStatement(book: Book, cutoff: Cutoff, about: string): Document {
  // Takes the last match in list order, which is the nearest cutoff as long as they are kept by
  // ascending date.
  const former = book.cutoffs.findLast(
    ({ employeeId, date }) => employeeId === cutoff.employeeId && date < cutoff.date,
  );
  // An entry dated on the day of a cutoff belongs to that cutoff, not to the next. Without a
  // former one, the list goes back to the beginning.
  const isWanted = ({ date }: Entry) => date <= cutoff.date && (!former || date > former.date);
  const title = 'Estado de cuenta al corte';
  const list = listOf(book, `employee/${cutoff.employeeId}`, isWanted, {
    title,
    about: `${about} · ${cutoff.date}`,
  });
  // The stored balance replaces the sum of the rows, because the rows leave out what was still
  // owed at the former cutoff.
  return { ...list, total: ['Saldo restante', cutoff.remainingBalance] };
}

export function movementsDocument(book: Book, range: DateRange): Document {
  return listOf(book, 'money', (entry) => isWithin(range, entry), {
    title: 'Movimientos',
    about: `${range.from} – ${range.to}`,
  });
}

function listOf(
  book: Book,
  account: Account,
  isWanted: (entry: Entry) => boolean,
  head: Pick<Document, 'title' | 'about'>,
): Document {
  const rows = entriesOf(book, account)
    .filter(isWanted)
    .map((entry) => toRow(`${entry.date} · ${entry.description}`, amountFor(account, entry)));
  return { ...head, rows, total: ['Total', rows.reduce((sum, [, amount]) => sum + amount, 0)] };
}

function toRow(text: string, amount: number): Document['rows'][number] {
  return [text, amount];
}

function sumOf(entries: readonly Entry[]): number {
  return entries.reduce((sum, { amount }) => sum + amount, 0);
}
