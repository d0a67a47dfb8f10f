import { z } from 'zod';

export type CompanyClient = z.output<typeof CompanyClientDtoSchema>;
export type PendingCharge = z.output<typeof PendingChargeDtoSchema> & {
  /** Nothing else is known of it than whose it is. */
  isUnreadable?: boolean;
};

export const CompanyClientDtoSchema = z.object({
  /** Of the client's row at this company. Everything else names a client by `clientId`. */
  id: z.string(),
  clientId: z.string(),
  name: z
    .string()
    .nullable()
    .transform((name) => name?.trim() || null),
  phone: z
    .string()
    .nullable()
    .transform((phone) => phone || null),
  language: z.string().nullable(),
  firstSeenAt: z.string(),
  isBlocked: z.boolean(),
  blockReason: z.string().nullable(),
});

/** The id by which everything names the new client. */
export const CreatedClientDtoSchema = z.object({ id: z.string() });

/** A visit that isn't paid in full. */
export const PendingChargeDtoSchema = z
  .object({
    bookingGroupId: z.string(),
    transactionId: z.string(),
    clientId: z.string().nullable(),
    serviceDate: z.string(),
    totalCharged: z.number(),
    totalPaid: z.number(),
    remainingBalance: z.number(),
  })
  .transform(({ remainingBalance: remaining, ...charge }) => ({ ...charge, remaining }));

export const UnreadableChargeSchema = z
  .object({ bookingGroupId: z.string(), clientId: z.string().nullable().catch(null) })
  .transform((charge) => ({
    ...charge,
    transactionId: '',
    serviceDate: '',
    isUnreadable: true,
    totalCharged: 0,
    totalPaid: 0,
    remaining: 0,
  }));
