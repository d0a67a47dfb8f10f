import { isMissing } from '#/core/query/retry-unless-missing';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import { t } from '#/core/texts/t';

import { type AlertOptions, showAlert } from './show-alert';

/** Tells that a change failed, or, when that can't be known, where to look whether it is done. */
export function showWriteFailure(
  error: unknown,
  failure: AlertOptions,
  whereToLook: Omit<AlertOptions, 'title'>,
): void {
  if (error instanceof UnknownOutcomeError) {
    showAlert({ title: t('quorvane.visits.unknown-title'), ...whereToLook });
  } else if (isMissing(error)) {
    showAlert({ ...failure, [failure.message ? 'message' : 'title']: t(CHANGED_MEANWHILE) });
  } else showAlert(failure);
}
