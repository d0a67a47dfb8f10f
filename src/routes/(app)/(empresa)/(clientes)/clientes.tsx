export { ClientsListScreen as default } from '#/features/staff/clients/list/clients-list-screen';
