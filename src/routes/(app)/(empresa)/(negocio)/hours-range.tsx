export { HoursRangeRoute as default } from '#/features/staff/schedules/hours/hours-range-screen';
