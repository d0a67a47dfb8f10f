import type {
  CashBreakdown,
  DashboardStats,
  EarningsSummary,
  PartyBalance,
  RecentActivity,
  RegisterDay,
} from './finance-schemas';

/** How a business stands. A figure is null until it has come once. */
export interface BusinessFinance {
  revenue: EarningsSummary | null;
  cash: CashBreakdown | null;
  register: RegisterDay | null;
  /** The artists'. */
  balances: PartyBalance[] | null;
  stats: DashboardStats | null;
  /** All income less all expenses to date. */
  balance: number | null;
  /** Some of it couldn't be read again, and is what the device held. */
  isPartlyOld?: boolean;
}

/** How one of the staff stands. */
export interface MyFinance {
  earnings: EarningsSummary | null;
  /** For the month; null also when none is set. */
  goal: number | null;
  activity: RecentActivity | null;
  /** Some of it couldn't be read again, and is what the device held. */
  isPartlyOld?: boolean;
}

export const NO_BUSINESS_FINANCE: BusinessFinance = {
  revenue: null,
  cash: null,
  register: null,
  balances: null,
  stats: null,
  balance: null,
};
