export { ChargeScreen as default } from '#/features/cash/charge/charge-screen';
