export { ClientsListScreen as default } from '#/features/clients/list/clients-list-screen';
