export { SharedPost as default } from '#/features/shared-post/shared-post';
