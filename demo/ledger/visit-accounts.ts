import { type Book, type ChargedService, fromCents, isInForce } from './book';

/** What was charged and paid for a visit, in cents. */
interface VisitAccount {
  visitId: string;
  clientId: string;
  /** When it was first charged. */
  date: string;
  /** Of the charge that is in force. */
  transactionId: string | null;
  charged: number;
  paid: number;
  services: ChargedService[];
}

/** By visit: all that were ever charged, also those whose charge was cancelled. */
export function visitAccounts({ entries }: Book): Map<string, VisitAccount> {
  const accounts = new Map<string, VisitAccount>();
  for (const entry of entries) {
    const { visitId, type, service, amount } = entry;
    if (!visitId) continue;
    const account = accounts.get(visitId) ?? noCharge(visitId, entry.date);
    accounts.set(visitId, account);
    const sign = entry.isReversal ? -1 : 1;
    if (type === 'clientPayment') account.paid += sign * amount;
    if (type !== 'serviceCharge') continue;
    account.charged += sign * amount;
    if (!isInForce(entry)) continue;
    account.clientId = entry.to.replace('client/', '');
    account.transactionId = entry.transactionId;
    account.services.push(service!);
  }
  return accounts;
}

export function visitAccount(book: Book, visitId: string): VisitAccount {
  const entries = book.entries.filter((entry) => entry.visitId === visitId);
  return visitAccounts({ ...book, entries }).get(visitId) ?? noCharge(visitId, '');
}

function noCharge(visitId: string, date: string): VisitAccount {
  return { visitId, date, clientId: '', transactionId: null, charged: 0, paid: 0, services: [] };
}

/** As the app knows it. */
export function toChargeStatus({ transactionId, charged, paid, services }: VisitAccount) {
  return {
    transactionId,
    totalCharged: fromCents(charged),
    totalPaid: fromCents(paid),
    remainingBalance: fromCents(charged - paid),
    chargedBookingIds: services.map(({ bookingId }) => bookingId),
  };
}
