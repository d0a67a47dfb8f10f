export { SchedulesSection as default } from '#/features/schedules/schedules-section';
