import { t } from '#/core/texts/t';
import { showAlert } from '#/ui/kit/show-alert';

/** Tells what to do about a phone number that belongs to another account. */
export function offerMerge(): void {
  showAlert({ title: t('quorvane.merge.offer-title'), message: t('quorvane.merge.unavailable') });
}
