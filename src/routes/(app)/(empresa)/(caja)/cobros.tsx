export { BillingScreen as default } from '#/features/staff/cash/billing/billing-screen';
