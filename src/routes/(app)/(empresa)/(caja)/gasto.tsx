export { CashMovementScreen as default } from '#/features/staff/cash/expenses/cash-movement-screen';
