import { isMissing } from '#/core/http/http-error';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

/** Tells that something published wasn't changed, or that nobody knows. Trying again does no harm. */
export function tellOfPostFailure(error: unknown, title: TranslationKey = 'quorvane.business.save-failed') {
  const message = t(isMissing(error) ? CHANGED_MEANWHILE : 'quorvane.common.try-again-later');
  showWriteFailure(error, { title: t(title), message });
}
