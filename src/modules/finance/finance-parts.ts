import { z } from 'zod';

import {
  CashBreakdownDtoSchema,
  CashRegisterStatusDtoSchema,
  DashboardStatsDtoSchema,
  EarningsGoalDtoSchema,
  EarningsSummaryDtoSchema,
  PartyBalanceDetailDtoSchema,
  PartyBalanceDtoSchema,
  RecentActivityDtoSchema,
} from './finance-schemas';
import type { BusinessFinance, MyFinance } from './finance-snapshots';

/** The figures that come from the ledger one by one. */
export const FINANCE_PARTS = {
  revenue: EarningsSummaryDtoSchema,
  cash: CashBreakdownDtoSchema,
  register: CashRegisterStatusDtoSchema,
  balances: z.array(PartyBalanceDtoSchema),
  stats: DashboardStatsDtoSchema,
  balance: PartyBalanceDetailDtoSchema,
  earnings: EarningsSummaryDtoSchema,
  goal: EarningsGoalDtoSchema,
  activity: RecentActivityDtoSchema,
};

type PartId = keyof typeof FINANCE_PARTS;

/** As the device keeps it. */
export interface FinancePart<Value = unknown> {
  id: PartId;
  value: Value;
  /** For what tells nothing of any other day. */
  date?: string;
}

export type FinanceParts = ReadonlyMap<PartId, FinancePart>;

export function partsById(parts: readonly FinancePart[]): FinanceParts {
  return new Map(parts.map((part) => [part.id, part]));
}

/** With a date, what is known of the register on another day counts as missing. */
export function toBusinessFinance(parts: FinanceParts, date?: string): BusinessFinance {
  return {
    revenue: valueOf(parts, 'revenue'),
    cash: valueOf(parts, 'cash', date),
    register: valueOf(parts, 'register', date),
    balances: valueOf(parts, 'balances'),
    stats: valueOf(parts, 'stats'),
    balance: valueOf(parts, 'balance')?.balance ?? null,
  };
}

export function toMyFinance(parts: FinanceParts): MyFinance {
  return {
    earnings: valueOf(parts, 'earnings'),
    goal: valueOf(parts, 'goal')?.monthlyAmount ?? null,
    activity: valueOf(parts, 'activity'),
  };
}

/** What another version of the app has stored may not be readable: it counts as missing. */
function valueOf<Id extends PartId>(parts: FinanceParts, id: Id, date?: string) {
  const part = parts.get(id);
  if (date !== undefined && part?.date !== date) return null;
  const { data } = FINANCE_PARTS[id].safeParse(part?.value);
  return (data ?? null) as z.output<(typeof FINANCE_PARTS)[Id]> | null;
}
