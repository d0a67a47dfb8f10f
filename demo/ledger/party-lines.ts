/*
 * Shows a book from the side of one account: picks the entries that touch it, turns them into
 * lines with amounts in that account's sign, and names the account that a query asks for.
 */
import { z } from 'zod';

import { LINE_TYPES } from '../../src/modules/cash/ledger/ledger-schemas';

import { type Account, amountFor, type Book, type Entry, fromCents } from './book';

/** An entry as one of its accounts sees it. */
export function toLine(account: Account, entry: Entry) {
  // The type goes out as its position in LINE_TYPES, so the order of that list matters to whoever
  // reads the lines.
  return {
    id: entry.id,
    date: entry.date,
    createdAt: entry.createdAt,
    type: LINE_TYPES.indexOf(entry.type),
    amount: fromCents(amountFor(account, entry)),
    description: entry.description,
    paymentMethod: entry.method,
    transactionId: entry.transactionId,
    isReversal: entry.isReversal,
    isReversed: entry.isReversed,
  };
}

export function entriesOf({ entries }: Book, account: Account): Entry[] {
  return entries.filter(({ from, to }) => from === account || to === account);
}

/** 0: the business, 1: an artist, 2: a client. */
export const PartyQuery = z.object({
  partyType: z.enum(['0', '1', '2']),
  partyId: z.string().optional(),
});

/**
 * Type 2 with the id c7 gives client/c7. For the business the id is ignored.
 */
export function accountOf({ partyType, partyId }: z.output<typeof PartyQuery>): Account {
  if (partyType === '0') return 'money';
  return `${partyType === '1' ? 'employee' : 'client'}/${partyId}`;
}
