import { ArtistsSection } from '#/features/staff/cash/artists/artists-section';
import { BillingSection } from '#/features/staff/cash/billing/billing-section';
import { MyEarningsSection } from '#/features/staff/cash/earnings/my-earnings-section';
import { ExpensesSection } from '#/features/staff/cash/expenses/expenses-section';
import { MovementsSection } from '#/features/staff/cash/movements/movements-section';
import { RecurringSection } from '#/features/staff/cash/recurring/recurring-section';

/** What the cash tab leads to. Each stands at the address of its name. */
export const CASH_SECTIONS = [
  {
    name: 'cobros',
    icon: 'receipt-outline',
    title: 'quorvane.cash.billing.title',
    hint: 'quorvane.cash.billing.hint',
    Section: BillingSection,
  },
  {
    name: 'artistas',
    icon: 'people-outline',
    title: 'quorvane.cash.artists.title',
    hint: 'quorvane.cash.artists.hint',
    Section: ArtistsSection,
  },
  {
    name: 'gastos',
    icon: 'swap-vertical-outline',
    title: 'quorvane.cash.expenses.title',
    hint: 'quorvane.cash.expenses.hint',
    Section: ExpensesSection,
  },
  {
    name: 'recurrentes',
    icon: 'repeat-outline',
    title: 'quorvane.cash.recurring.title',
    hint: 'quorvane.cash.recurring.hint',
    Section: RecurringSection,
  },
  {
    name: 'movimientos',
    icon: 'stats-chart-outline',
    title: 'quorvane.cash.movements.title',
    hint: 'quorvane.cash.movements.hint',
    Section: MovementsSection,
  },
  {
    name: 'mis-ganancias',
    icon: 'wallet-outline',
    title: 'quorvane.cash.mine.title',
    hint: 'quorvane.cash.mine.hint',
    Section: MyEarningsSection,
  },
] as const;
