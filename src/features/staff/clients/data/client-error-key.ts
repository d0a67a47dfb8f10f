import { writeErrorKey } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import {
  ClientWithoutPhoneError,
  InvalidClientError,
  InvalidPackageAssignmentError,
  InvalidWaitlistError,
  WaitlistOfferRejectedError,
} from '#/modules/clients';

/** Why something of a client, a package or the waiting list wasn't changed. */
export function clientErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidClientError) return `quorvane.clients.invalid-${error.field}`;
  if (error instanceof InvalidPackageAssignmentError) {
    return `quorvane.clients.package.invalid-${error.reason}`;
  }
  if (error instanceof InvalidWaitlistError) return `quorvane.staff-waitlist.invalid-${error.field}`;
  if (error instanceof WaitlistOfferRejectedError) return `quorvane.staff-waitlist.offer.${error.reason}`;
  if (error instanceof ClientWithoutPhoneError) return 'quorvane.clients.block.no-phone';
  return writeErrorKey(error, 'quorvane.clients.save-failed');
}
