import { z } from 'zod';

/*
 * What the ledger tells of a company's money. Amounts are in the company's currency, dates are YYYY-MM-DD.
 */

export type EarningsSummary = z.output<typeof EarningsSummaryDtoSchema>;
export type CashBreakdown = z.output<typeof CashBreakdownDtoSchema>;
export type RegisterDay = z.output<typeof CashRegisterStatusDtoSchema>;
export type PartyBalance = z.output<typeof PartyBalanceDtoSchema>;
export type DashboardStats = z.output<typeof DashboardStatsDtoSchema>;
export type RecentActivity = z.output<typeof RecentActivityDtoSchema>;

/** What the business takes, or what one artist earns, up to the date that was asked for. */
export const EarningsSummaryDtoSchema = z.object({
  today: z.number(),
  thisWeek: z.number(),
  thisMonth: z.number(),
  previousWeek: z.number(),
  previousMonth: z.number(),
});

/** What clients paid in each way. */
const PaidDtoSchema = z.object({ cash: z.number(), card: z.number(), credit: z.number() });

export const CLIENT_PAYMENT_METHODS = PaidDtoSchema.keyof().options;

/** A day's takings. */
export const CashBreakdownDtoSchema = PaidDtoSchema.extend({
  total: z.number(),
  /** By how much the counted cash differed from the expected. */
  adjustment: z.number().default(0),
  netTotal: z.number().optional(),
}).transform((day) => ({ ...day, netTotal: day.netTotal ?? day.total + day.adjustment }));

export const CashRegisterStatusDtoSchema = z.object({
  isOpen: z.boolean(),
  isClosed: z.boolean(),
  /** Null when the register wasn't opened on this day. */
  sessionId: z.string().nullable(),
  openingAmount: z.number().nullable(),
  /** The cash that the register should hold now. */
  currentExpectedAmount: z.number().nullable(),
});

export const PartyBalanceDtoSchema = z.object({
  partyId: z.string().nullable(),
  partyName: z.string(),
  /** Above zero, the business owes it to them. */
  balance: z.number(),
});

export const PartyBalanceDetailDtoSchema = z.object({ balance: z.number() });

export const DashboardStatsDtoSchema = z.object({
  /** Of the week's bookings: those that were charged otherwise than registered. */
  mismatchCount: z.number(),
  mismatchTotal: z.number(),
  employeeRanking: z.array(
    z.object({ employeeId: z.string().nullable(), employeeName: z.string(), revenue: z.number() }),
  ),
  averageTicket: z.number(),
  newClientsCount: z.number(),
  returningClientsCount: z.number(),
  monthlyBalance: z.number(),
});

export const EarningsGoalDtoSchema = z.object({ monthlyAmount: z.number().nullable() });

export const RecentActivityDtoSchema = z.object({
  dailyTrend: z.array(z.object({ date: z.string(), amount: z.number() })),
  recentMovements: z.array(
    z.object({
      date: z.string(),
      createdAt: z.string(),
      description: z.string(),
      amount: z.number(),
      clientName: z.string().nullable(),
      serviceShortCode: z.string().nullable(),
    }),
  ),
});
