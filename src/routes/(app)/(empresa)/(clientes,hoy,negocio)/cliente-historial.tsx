export { ClientHistoryScreen as default } from '#/features/clients/visits/client-history-screen';
