import { HttpError, isRefused } from '#/core/http/http-error';
import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { writeErrorKey } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidFlowMessageError, InvalidTemplateError } from '#/modules/conversations';

const REFUSALS: Record<string, TranslationKey> = {
  TRANSLATION_ALREADY_EXISTS: 'quorvane.conversations.problem.translation-exists',
  CLIENT_HAS_NO_PHONE: 'quorvane.conversations.problem.client-no-phone',
  MISSING_HEADER_IMAGE: 'quorvane.conversations.problem.missing-image',
};

/** Why a message for clients wasn't saved or sent. */
export function conversationsErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidFlowMessageError) return `quorvane.conversations.problem.flow.${error.problem}`;
  if (error instanceof InvalidTemplateError)
    return `quorvane.conversations.problem.template.${error.problem}`;
  if (error instanceof PhotoNotSavedError) return conversationsErrorKey(error.cause);
  if (isRefused(error)) return 'quorvane.conversations.forbidden';
  const code = error instanceof HttpError ? error.code : null;
  return REFUSALS[code ?? ''] ?? writeErrorKey(error, 'quorvane.conversations.save-failed');
}
