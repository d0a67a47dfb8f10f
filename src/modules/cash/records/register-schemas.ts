import { z } from 'zod';

import { paymentMethodFromCode } from './payment-method';

export type UnclosedPrior = NonNullable<z.output<typeof UnclosedPriorDtoSchema>>;
export type RegisterEntry = z.output<typeof RegisterDayDetailDtoSchema>[number];

/** An earlier day whose register was left open; null when there is none. */
export const UnclosedPriorDtoSchema = z
  .object({ hasUnclosed: z.boolean(), sessionId: z.string().nullable(), date: z.string().nullable() })
  .transform(({ hasUnclosed, sessionId, date }) =>
    hasUnclosed && sessionId && date ? { sessionId, date } : null,
  );

/** What went through the register between its opening and its closing. */
export const RegisterDayDetailDtoSchema = z
  .object({
    entries: z.array(
      z
        .object({
          at: z.string(),
          kind: z.string(),
          description: z.string(),
          clientName: z.string().nullable(),
          employeeName: z.string().nullable(),
          serviceShortCode: z.string().nullable(),
          businessAmount: z.number().nullable(),
          paymentMethod: z.number().nullable().transform(paymentMethodFromCode),
        })
        .transform(({ businessAmount, ...entry }) => ({
          ...entry,
          /** Below zero when money left the register. */
          amount: businessAmount,
        })),
    ),
  })
  .transform(({ entries }) => entries);

export const CashBreakdownTotalDtoSchema = z.object({ total: z.number() });
