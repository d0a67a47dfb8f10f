export { WeeklyClosureScreen as default } from '#/features/staff/schedules/closures/weekly-closure-screen';
