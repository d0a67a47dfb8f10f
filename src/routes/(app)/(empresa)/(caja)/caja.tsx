export { CashHomeScreen as default } from '#/features/cash/home/cash-home-screen';
