import { t } from '#/core/texts/t';
import {
  CompanyApplicationAlreadyApprovedError,
  InvalidCompanyApplicationError,
} from '#/modules/company-application';
import { showAlert } from '#/ui/kit/show-alert';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

export function showApplicationFailure(error: unknown): void {
  if (error instanceof InvalidCompanyApplicationError) {
    const message = t(`quorvane.application.error.${error.reason}`, { max: error.max ?? '' });
    showAlert({ title: t('quorvane.application.check'), message });
  } else if (error instanceof CompanyApplicationAlreadyApprovedError) {
    showAlert({
      title: t('quorvane.application.already-approved-title'),
      message: t('quorvane.application.already-approved'),
    });
  } else {
    showWriteFailure(
      error,
      {
        title: t('quorvane.application.send-failed'),
        message: t('quorvane.application.send-failed-detail'),
      },
      { message: t('quorvane.application.unknown-text') },
    );
  }
}
