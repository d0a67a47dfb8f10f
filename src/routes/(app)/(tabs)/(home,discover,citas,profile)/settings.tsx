export { Settings as default } from '#/features/consumers/settings/settings';
