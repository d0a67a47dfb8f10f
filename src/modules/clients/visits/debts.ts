import { compareTexts } from '#/core/compare-texts';
import type { PendingCharge } from '#/modules/clients/records/client-schemas';

/** The visits that a client still owes something for, the oldest first. */
export function pendingOf(charges: readonly PendingCharge[], clientId: string): PendingCharge[] {
  return charges
    .filter((charge) => charge.clientId === clientId && isOwed(charge))
    .sort(
      (a, b) =>
        compareTexts(a.serviceDate, b.serviceDate) || compareTexts(a.bookingGroupId, b.bookingGroupId),
    );
}

export function clientDebt(charges: readonly PendingCharge[], clientId: string): number {
  return pendingOf(charges, clientId).reduce((sum, { remaining }) => sum + remaining, 0);
}

export function clientsWithDebt(charges: readonly PendingCharge[]): ReadonlySet<string> {
  return new Set(charges.filter(isOwed).flatMap(({ clientId }) => clientId || []));
}

function isOwed({ remaining }: PendingCharge): boolean {
  return remaining > 0;
}
