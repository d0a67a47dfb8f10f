export { ExpensesSection as default } from '#/features/staff/cash/expenses/expenses-section';
