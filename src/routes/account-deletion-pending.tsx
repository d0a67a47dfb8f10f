export { DeletionPendingPanel as default } from '#/features/account-deletion/deletion-pending-panel';
