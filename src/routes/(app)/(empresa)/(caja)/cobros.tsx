export { BillingScreen as default } from '#/features/cash/billing/billing-screen';
