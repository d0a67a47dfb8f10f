export { BusinessHoursRoute as default } from '#/features/schedules/hours/business-hours-screen';
