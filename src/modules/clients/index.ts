export { type ClientsAccess, clientsAccess } from './clients-access';
export { useClientsAccess } from './use-clients-access';
