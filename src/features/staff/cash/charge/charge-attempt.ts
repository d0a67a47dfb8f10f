import { UnknownOutcomeError } from '#/core/query/settle-write';
import { type ChargeRow, type ChargeStatus, MONEY_TOLERANCE } from '#/modules/cash';

/** What was last sent to the ledger for a visit. */
export interface ChargeAttempt {
  rows: readonly ChargeRow[];
  /** What the client has paid of the visit once it is booked. */
  totalPaid: number;
  /** Null when the ledger has said that it is. */
  error: unknown;
}

/** Whether the ledger holds it. It may, also when its answer never came. */
export function isBooked({ rows, totalPaid, error }: ChargeAttempt, status: ChargeStatus): boolean {
  // Once this one was refused, what the ledger holds is a colleague's charge.
  if (error && !(error instanceof UnknownOutcomeError)) return false;
  const isPaid = status.totalPaid >= totalPaid - MONEY_TOLERANCE;
  return isPaid && rows.every(({ bookingId }) => status.chargedBookingIds.includes(bookingId));
}
