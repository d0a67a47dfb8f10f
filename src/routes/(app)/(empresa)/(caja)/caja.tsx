export { CashHomeScreen as default } from '#/features/staff/cash/home/cash-home-screen';
