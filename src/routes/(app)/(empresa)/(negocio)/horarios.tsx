export { SchedulesSection as default } from '#/features/staff/schedules/schedules-section';
