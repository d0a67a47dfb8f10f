import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidPackageTemplateError } from '#/modules/clients';

/** Why a package that the company sells wasn't changed. */
export function packageTemplateErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidPackageTemplateError) return `quorvane.bonos.problem.${error.field}`;
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  return error instanceof HttpError ? 'quorvane.bonos.save-failed' : 'quorvane.clients.needs-network';
}
