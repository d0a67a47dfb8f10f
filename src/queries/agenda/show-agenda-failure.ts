import { isMissing } from '#/core/http/http-error';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

/** Tells that the agenda wasn't changed, or, when that can't be known, to look there. */
export function showAgendaFailure(
  error: unknown,
  reason: TranslationKey = 'quorvane.agenda.save-failed',
): void {
  const title = t(isMissing(error) ? CHANGED_MEANWHILE : reason);
  showWriteFailure(error, { title }, { message: t('quorvane.agenda.unknown-text') });
}
