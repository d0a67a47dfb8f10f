export { ClientCardScreen as default } from '#/features/staff/clients/card/client-card-screen';
