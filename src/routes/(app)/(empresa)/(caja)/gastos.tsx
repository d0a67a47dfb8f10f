export { ExpensesSection as default } from '#/features/cash/expenses/expenses-section';
