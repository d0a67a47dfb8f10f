import type { TranslationKey } from '#/core/texts/translation-key';
import type { Toggles } from '#/core/toggles';
import type { MyArtist } from '#/modules/business-catalog/records/artist-schemas';
import type { MyCategory, MyService } from '#/modules/business-catalog/records/catalog-schemas';
import { inOrder } from '#/modules/business-catalog/services/service-rules';

const MAX_NAME = 150;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

export interface ArtistDraft {
  name: string;
  email: string;
  phone: string | null;
  serviceIds: string[];
}

export interface ArtistEdits extends Partial<Omit<ArtistDraft, 'serviceIds'>> {
  services?: Toggles;
}

export type ArtistErrors = Partial<Record<'name' | 'email', TranslationKey>>;

export function validateArtist(draft: Pick<ArtistDraft, 'name' | 'email'>): ArtistErrors {
  const name = draft.name.trim();
  const email = draft.email.trim();
  const errors: ArtistErrors = {};
  if (!name) errors.name = 'quorvane.business.artist.error-name';
  else if (name.length > MAX_NAME) errors.name = 'quorvane.business.artist.error-name-long';
  if (!email) errors.email = 'quorvane.business.artist.error-email-required';
  else if (!EMAIL.test(email)) errors.email = 'quorvane.business.artist.error-email';
  return errors;
}

/** Once artists have signed in with their address it stays. One who never had any needs one to be saved. */
export function canEditEmail(artist: Pick<MyArtist, 'status' | 'email'> | null | undefined): boolean {
  return !artist?.email || artist.status === 'invited' || artist.status === 'no_access';
}

/** The categories of what an artist does, in the company's order. */
export function artistCategoryNames(
  { serviceIds }: Pick<MyArtist, 'serviceIds'>,
  services: readonly Pick<MyService, 'id' | 'categoryId'>[],
  categories: readonly MyCategory[],
  nameOf: (category: MyCategory) => string,
): string[] {
  const done = new Set(
    services.filter(({ id }) => serviceIds.includes(id)).map(({ categoryId }) => categoryId),
  );
  return inOrder(categories)
    .filter(({ id }) => done.has(id))
    .map(nameOf);
}
