import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { VisitActionError } from '#/modules/booking-flow';
import { type AlertButton, type AlertOptions, showAlert } from '#/ui/kit/show-alert';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

export function askToCancelVisit(cancel: () => void): void {
  showAlert({
    title: t('quorvane.visit.cancel-title'),
    message: t('quorvane.visit.cancel-body'),
    buttons: [
      { text: t('quorvane.common.no'), style: 'cancel' },
      { text: t('quorvane.visit.cancel-yes'), style: 'destructive', onPress: cancel },
    ],
  });
}

/** Tells that something about a visit failed, or, when that can't be known, to look among the visits. */
export function showFailure(error: unknown, failure: AlertOptions, waysToLook?: AlertButton[]): void {
  showWriteFailure(error, failure, { message: t('quorvane.visits.unknown-text'), buttons: waysToLook });
}

/** Tells why a visit could not be confirmed or cancelled. */
export function showVisitFailure(title: TranslationKey, error: unknown): void {
  showFailure(error, { title: t(title), message: t(reasonOf(error)) });
}

function reasonOf(error: unknown): TranslationKey {
  if (!(error instanceof VisitActionError)) return 'quorvane.common.try-again';
  if (error.code === 'VISIT_PAST') return 'quorvane.visit.error.past';
  if (error.code === 'CONFIRMATION_NOT_OPEN') return 'quorvane.visit.error.confirmation-not-open';
  return 'quorvane.visit.error.not-changeable';
}
