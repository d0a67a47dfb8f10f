export { DeleteAccountPanel as default } from '#/features/consumers/account-deletion/delete-account-panel';
