export { BusinessHoursRoute as default } from '#/features/staff/schedules/hours/business-hours-screen';
