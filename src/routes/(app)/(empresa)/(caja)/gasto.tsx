export { CashMovementScreen as default } from '#/features/cash/expenses/cash-movement-screen';
