export { ClientCardScreen as default } from '#/features/clients/card/client-card-screen';
