export { Profile as default } from '#/features/consumers/profile/profile';
