export { ChargeScreen as default } from '#/features/staff/cash/charge/charge-screen';
