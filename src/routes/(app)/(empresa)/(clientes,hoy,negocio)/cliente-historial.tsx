export { ClientHistoryScreen as default } from '#/features/staff/clients/visits/client-history-screen';
