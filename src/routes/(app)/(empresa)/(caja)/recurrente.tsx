export { RecurringFormScreen as default } from '#/features/staff/cash/recurring/recurring-form-screen';
