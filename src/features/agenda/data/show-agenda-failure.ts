import { UnknownOutcomeError } from '#/core/query/settle-write';
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showAlert } from '#/ui/kit/show-alert';

/** Tells that the agenda wasn't changed, or, when that can't be known, to look there. */
export function showAgendaFailure(
  error: unknown,
  reason: TranslationKey = 'quorvane.agenda.save-failed',
): void {
  showAlert(
    error instanceof UnknownOutcomeError
      ? { title: t('quorvane.visits.unknown-title'), message: t('quorvane.agenda.unknown-text') }
      : { title: t(reason) },
  );
}
