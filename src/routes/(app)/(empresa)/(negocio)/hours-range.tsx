export { HoursRangeRoute as default } from '#/features/schedules/hours/hours-range-screen';
