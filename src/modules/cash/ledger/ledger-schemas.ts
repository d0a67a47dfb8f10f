import { z } from 'zod';

import { CountedDate } from '#/core/sync/counted-times';
import { type PaymentMethod, paymentMethodFromCode } from '#/modules/cash/records/payment-method';
import type { EarningsSummary } from '#/modules/finance';

/** The ledger numbers them in this order. */
export const LINE_TYPES = [
  'serviceCharge',
  'commission',
  'clientPayment',
  'expense',
  'loan',
  'repaymentToArtist',
  'repaymentFromArtistCash',
  'repaymentFromArtistCommissionOffset',
  'loanOffsetByCommission',
  'adjustment',
  'cashInjection',
] as const;

export type LineType = (typeof LINE_TYPES)[number];

/** One movement of somebody's account. Nothing is ever deleted: a cancelled line gets another that takes it back. */
export type LedgerLine = z.output<typeof SyncedMovementDtoSchema>;
export type MovementsReport = z.output<typeof MovementsReportDtoSchema>;
export type RecurringExpense = z.output<typeof RecurringExpenseDtoSchema>;
export type Cutoff = z.output<typeof CutoffDtoSchema>;

/** Null for types that this version of the app doesn't know. */
export function lineTypeFromCode(code: number): LineType | null {
  return LINE_TYPES[code] ?? null;
}

const PaymentMethodSchema = z
  .number()
  .nullable()
  .transform((code): PaymentMethod | null => paymentMethodFromCode(code));

const MovementDtoSchema = z.object({
  /** The register's day on which it counts. */
  date: z.string(),
  createdAt: z.string(),
  type: z.number().transform(lineTypeFromCode),
  /** Of the business's own lines, what it pays is below zero. */
  amount: z.number(),
  description: z.string(),
  paymentMethod: PaymentMethodSchema,
  transactionId: z.string(),
  isReversal: z.boolean().default(false),
  isReversed: z.boolean().default(false),
});

export const SyncedMovementDtoSchema = MovementDtoSchema.extend({ id: z.string(), date: CountedDate });

/** What a business took and paid in some days. */
export const MovementsReportDtoSchema = z.object({
  serviceIncome: z.array(
    z.object({
      bookingGroupId: z.string(),
      bookingId: z.string(),
      date: z.string(),
      serviceTime: z.string().nullable(),
      serviceShortCode: z.string(),
      description: z.string(),
      clientName: z.string(),
      employeeName: z.string(),
      serviceValue: z.number(),
      paidValue: z.number(),
      /** The artist's part. */
      commission: z.number(),
      /** The business's part. */
      income: z.number(),
      valueMismatch: z.boolean(),
      commissionNote: z.string().nullable(),
    }),
  ),
  otherIncome: z.array(MovementDtoSchema),
  expenses: z.array(MovementDtoSchema),
  serviceIncomeTotal: z.number(),
  otherIncomeTotal: z.number(),
  expensesTotal: z.number(),
  total: z.number(),
});

export const RecurringExpenseDtoSchema = z.object({
  id: z.string(),
  description: z.string(),
  amount: z.number(),
  frequency: z.number().transform((code) => (code === 0 ? 'weekly' : 'monthly')),
  nextDueDate: z.string(),
  paymentMethod: PaymentMethodSchema,
  isActive: z.boolean(),
});

/** A day on which an artist's account was settled. */
export const CutoffDtoSchema = z.object({
  id: z.string(),
  date: z.string(),
  /** What was still owed. */
  remainingBalance: z.number(),
});

/** The answer to whatever is entered in the ledger. */
export const TransactionIdDtoSchema = z.object({ transactionId: z.string() });

/** What an artist and the business have with each other. */
export interface ArtistAccount {
  earnings: EarningsSummary | null;
  /** Above zero, the business owes it to the artist. */
  balance: number | null;
  /** Of one month, the latest first. */
  movements: LedgerLine[];
  /** The latest first. */
  cutoffs: Cutoff[];
  /** Some of it couldn't be read again, and is what the device held. */
  isPartlyOld: boolean;
}
