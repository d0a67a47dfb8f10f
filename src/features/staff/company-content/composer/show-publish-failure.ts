import { HttpError } from '#/core/http/http-error';
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { tellOfPostFailure } from '#/features/shared/company-profile/tell-of-post-failure';
import {
  MAX_POST_PHOTOS,
  NoCategorySelectedError,
  NoPhotosError,
  NoServiceSelectedError,
  TooManyPhotosError,
} from '#/modules/company-content';
import { showAlert } from '#/ui/kit/show-alert';

/** Tells what is missing, or else that publishing failed. */
export function showPublishFailure(error: unknown, otherwise: TranslationKey): void {
  const missing = whatIsMissing(error);
  if (missing) showAlert({ title: missing });
  else if (error instanceof HttpError && error.status === 415) {
    showAlert({ title: t(otherwise), message: t('quorvane.post.error.photo-kind') });
  } else tellOfPostFailure(error, otherwise);
}

function whatIsMissing(error: unknown): string | undefined {
  if (error instanceof NoCategorySelectedError) return t('quorvane.post.error.no-category');
  if (error instanceof NoPhotosError) return t('quorvane.post.error.no-photos');
  if (error instanceof NoServiceSelectedError) return t('quorvane.post.error.no-service');
  if (error instanceof TooManyPhotosError) {
    return t('quorvane.post.error.too-many-photos', { max: MAX_POST_PHOTOS });
  }
  return undefined;
}
