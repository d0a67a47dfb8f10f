import { UnknownOutcomeError } from '#/core/query/settle-write';
import { t } from '#/core/texts/t';

import { type AlertOptions, showAlert } from './show-alert';

/** Tells that a change failed, or, when that can't be known, where to look whether it is done. */
export function showWriteFailure(
  error: unknown,
  failure: AlertOptions,
  whereToLook: Omit<AlertOptions, 'title'> = { message: failure.message },
): void {
  const isUnknown = error instanceof UnknownOutcomeError;
  showAlert(isUnknown ? { title: t('quorvane.visits.unknown-title'), ...whereToLook } : failure);
}
