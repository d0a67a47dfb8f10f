import { type ChargeRow, type ChargeStatus, MONEY_TOLERANCE } from '#/modules/cash';

/** What was last sent to the ledger for a visit. */
export interface ChargeAttempt {
  key: string;
  rows: readonly ChargeRow[];
  /** The day of the register on which the money was to go (YYYY-MM-DD). */
  cashDay: string;
  /** What the client has paid of the visit once it is booked. */
  totalPaid: number;
  /** Why it isn't booked, or why nobody knows. */
  error: unknown;
  /** Unless it was refused: then what the ledger holds is a colleague's charge. */
  mayBeBooked: boolean;
}

/** Whether the ledger holds it. It may, also when its answer never came. */
export function isBooked({ rows, totalPaid, mayBeBooked }: ChargeAttempt, status: ChargeStatus): boolean {
  const isPaid = status.totalPaid >= totalPaid - MONEY_TOLERANCE;
  return mayBeBooked && isPaid && rows.every(({ bookingId }) => status.chargedBookingIds.includes(bookingId));
}
