export { MergeAccount as default } from '#/features/auth/merge-account';
