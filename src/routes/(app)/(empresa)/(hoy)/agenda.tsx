export { AgendaScreen as default } from '#/features/agenda/month/agenda-screen';
