export { WeeklyClosureScreen as default } from '#/features/schedules/closures/weekly-closure-screen';
