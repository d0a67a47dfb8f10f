export { RecurringSection as default } from '#/features/cash/recurring/recurring-section';
