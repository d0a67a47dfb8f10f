export { RecurringFormScreen as default } from '#/features/cash/recurring/recurring-form-screen';
