/*
 * Turns a failed write of a company setting into a message for the user. The caller gives the
 * title, which names what failed, and the type of the error decides the explanation below it.
 */
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import {
  DescriptionTooLongError,
  EmptyDescriptionError,
  InvalidAddressError,
  InvalidWhatsAppNumberError,
  MAX_COMPANY_DESCRIPTION,
} from '#/modules/company-content';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

/** Tells that a setting wasn't saved, and why, or that nobody knows: trying again does no harm. */
export function tellOfSettingFailure(error: unknown, title: TranslationKey): void {
  const message = reasonOf(error);
  showWriteFailure(error, { title: t(title), message });
}

/**
 * Known validation errors get a text of their own. Anything else, such as a network failure, ends
 * at the general advice to try later, so a new error type needs a line here to be explained.
 */
function reasonOf(error: unknown): string {
  if (error instanceof EmptyDescriptionError) return t('quorvane.settings.description-empty');
  if (error instanceof DescriptionTooLongError) {
    return t('quorvane.settings.description-too-long', { max: MAX_COMPANY_DESCRIPTION });
  }
  if (error instanceof InvalidAddressError) return t('quorvane.settings.address-invalid');
  if (error instanceof InvalidWhatsAppNumberError) return t('quorvane.settings.whatsapp-invalid');
  return t('quorvane.common.try-again-later');
}
