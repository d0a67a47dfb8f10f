export { RecurringSection as default } from '#/features/staff/cash/recurring/recurring-section';
