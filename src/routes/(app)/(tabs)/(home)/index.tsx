export { Home as default } from '#/features/consumers/home/home';
