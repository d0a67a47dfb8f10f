import { writeErrorKey } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidPackageTemplateError } from '#/modules/clients';

/** Why a package that the company sells wasn't changed. */
export function packageTemplateErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidPackageTemplateError) return `quorvane.bonos.problem.${error.field}`;
  return writeErrorKey(error, 'quorvane.bonos.save-failed');
}
