export { MergeAccount as default } from '#/features/consumers/auth/merge-account';
