export { DeleteAccountPanel as default } from '#/features/account-deletion/delete-account-panel';
