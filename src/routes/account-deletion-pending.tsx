export { DeletionPendingPanel as default } from '#/features/consumers/account-deletion/deletion-pending-panel';
