export { Login as default } from '#/features/consumers/auth/login';
