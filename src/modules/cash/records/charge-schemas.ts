import { z } from 'zod';

/** What the ledger holds of a visit. */
export type ChargeStatus = z.output<typeof ChargeStatusDtoSchema>;

export const ChargeStatusDtoSchema = z.object({
  transactionId: z.string().nullable().default(null),
  totalCharged: z.number(),
  totalPaid: z.number(),
  remainingBalance: z.number(),
  /** The visit's bookings that a charge has covered. */
  chargedBookingIds: z.array(z.string()),
});
