export { SharedPost as default } from '#/features/consumers/shared-post/shared-post';
