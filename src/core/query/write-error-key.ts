import { HttpError, isMissing } from '#/core/http/http-error';
import type { TranslationKey } from '#/core/texts/translation-key';

import { UnknownOutcomeError } from './settle-write';

/** Of a write to what others have deleted meanwhile: trying again wouldn't help. */
export const CHANGED_MEANWHILE = 'quorvane.business.artist.error-service-gone';

/** Why a write failed; `refused` where the server's answer says no more than that. */
export function writeErrorKey(error: unknown, refused: TranslationKey): TranslationKey {
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  if (!(error instanceof HttpError)) return 'quorvane.clients.needs-network';
  return isMissing(error) ? CHANGED_MEANWHILE : refused;
}
