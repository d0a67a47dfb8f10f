/*
 * Holds the checks that the form and the request use case share, and splits the companies by what
 * becomes of them. The functions are pure and work on what was typed and on the preview.
 */
import type { DeletionReauth } from './http-account-deletion-repository';
import type { AccountDeletionPreview } from './schemas';

export const CONFIRMATION_WORD = 'ELIMINAR';
export const EMAIL_CODE_LENGTH = 6;

export function isConfirmed(typed: string): boolean {
  // Case and outer spaces don't matter: ' eliminar ' passes, 'ELIMINA' does not.
  return typed.trim().toUpperCase() === CONFIRMATION_WORD;
}

export function isCompleteCode(code: string): boolean {
  // Only the length after trimming counts.
  return code.trim().length === EMAIL_CODE_LENGTH;
}

export function isCompleteReauth(reauth: DeletionReauth): boolean {
  return reauth.method === 'google' ? reauth.idToken !== '' : isCompleteCode(reauth.code);
}

export function companiesToDelete({ companies }: Pick<AccountDeletionPreview, 'companies'>) {
  return companies.filter((company) => company.willBeDeleted);
}

export function companiesToLeave({ companies }: Pick<AccountDeletionPreview, 'companies'>) {
  return companies.filter((company) => !company.willBeDeleted);
}

export function canSubmit(form: {
  preview: Pick<AccountDeletionPreview, 'askToNotifyClients'>;
  typed: string;
  reauth: DeletionReauth | null;
  /** Null until the user has chosen. */
  notifyClients: boolean | null;
}): boolean {
  // With nothing to ask, a choice that is still null doesn't hold up the form.
  const hasChosen = !form.preview.askToNotifyClients || form.notifyClients !== null;
  return isConfirmed(form.typed) && form.reauth !== null && isCompleteReauth(form.reauth) && hasChosen;
}
