export { TodayScreen as default } from '#/features/staff/today/today-screen';
