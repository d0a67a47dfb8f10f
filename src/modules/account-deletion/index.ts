export { createAccountDeletionModule } from './create-account-deletion-module';
export {
  ConfirmationMismatchError,
  DeletionRunningError,
  InvalidReauthError,
  ReauthUnavailableError,
} from './errors';
export { formatDeletionWhen } from './format-deletion-when';
export type { DeletionReauth, DeletionRequest } from './http-account-deletion-repository';
export { canSubmit, companiesToDelete, companiesToLeave, CONFIRMATION_WORD } from './rules';
export { type AccountDeletionPreview, type AccountDeletionStatus } from './schemas';
