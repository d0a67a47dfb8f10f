export { AgendaDayScreen as default } from '#/features/agenda/day/agenda-day-screen';
