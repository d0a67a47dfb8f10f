export { AgendaScreen as default } from '#/features/staff/agenda/month/agenda-screen';
