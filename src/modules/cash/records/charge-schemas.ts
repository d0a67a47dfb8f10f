import { z } from 'zod';

import { CountedDate } from '#/core/sync/counted-times';
import { AgendaBookingDtoSchema } from '#/modules/agenda';

/** What the ledger holds of a visit. */
export type ChargeStatus = z.output<typeof ChargeStatusDtoSchema>;
export type ChargeStatusEntry = z.output<typeof ChargeStatusEntryDtoSchema>;
export type ChargeResult = z.output<typeof ChargeResultDtoSchema>;
export type ChargeMessage = z.output<typeof ChargeMessageDtoSchema>;
export type UnbilledVisit = z.output<typeof UnbilledVisitDtoSchema> & {
  /** Nothing else is known of it than its date. */
  isUnreadable?: boolean;
};

export const ChargeStatusDtoSchema = z.object({
  transactionId: z.string().nullable().default(null),
  totalCharged: z.number(),
  totalPaid: z.number(),
  remainingBalance: z.number(),
  /** The visit's bookings that a charge has covered. */
  chargedBookingIds: z.array(z.string()),
});

export const ChargeStatusEntryDtoSchema = ChargeStatusDtoSchema.extend({ bookingGroupId: z.string() });

export const ChargeResultDtoSchema = z.object({
  transactionId: z.string(),
  totalCharged: z.number(),
  totalPaid: z.number(),
  remainingBalance: z.number(),
});

/** A message that may go out to the client when a service is charged. */
export const ChargeMessageDtoSchema = z.object({
  id: z.string(),
  serviceId: z.string(),
  templateName: z.string(),
  defaultSelect: z.boolean(),
});

/** A visit of which nothing is charged. */
export const UnbilledVisitDtoSchema = z.object({
  bookingGroupId: z.string(),
  date: CountedDate,
  clientId: z.string(),
  clientName: z.string(),
  bookings: z.array(AgendaBookingDtoSchema),
});

export const UnreadableVisitSchema = z
  .object({ bookingGroupId: z.string(), date: CountedDate.catch('') })
  .transform((visit) => ({ ...visit, clientId: '', clientName: '', bookings: [], isUnreadable: true }));
