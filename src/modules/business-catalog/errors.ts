import type { TranslationKey } from '#/core/texts/translation-key';

/** Something of the catalog wasn't saved, for a reason that people are told. */
export abstract class CatalogSaveError extends Error {
  constructor(
    readonly messageKey: TranslationKey,
    options?: ErrorOptions,
  ) {
    super(messageKey, options);
  }
}

export class ServiceCategoriesError extends CatalogSaveError {
  override readonly name = 'ServiceCategoriesError';
}

export class ServiceSaveError extends CatalogSaveError {
  override readonly name = 'ServiceSaveError';
}

export class ArtistSaveError extends CatalogSaveError {
  override readonly name = 'ArtistSaveError';
}

/** It has had bookings: it can be paused, not deleted. */
export class ServiceInUseError extends Error {
  override readonly name = 'ServiceInUseError';
  override readonly message = 'ServiceInUse';
}

/** The server's list of artists lacks this one, so nobody knows the terms that a change would replace. */
export class ArtistTermsUnknownError extends Error {
  override readonly name = 'ArtistTermsUnknownError';
  override readonly message = 'No se conocen las condiciones del artista';
}
