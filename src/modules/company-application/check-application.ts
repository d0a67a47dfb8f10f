import {
  type GeoPoint,
  isValidAddress,
  isValidCoordinates,
  isValidInstagram,
  isValidWhatsApp,
  normalizeAddress,
  normalizeInstagram,
  normalizeWhatsApp,
} from '#/modules/company-content';

import type { CompanyApplicationDraft } from './company-application-draft';
import { type InvalidApplicationReason, InvalidCompanyApplicationError } from './errors';

export const MAX_APPLICATION_NAME = 200;
export const MAX_APPLICATION_DESCRIPTION = 300;
export const MAX_APPLICATION_PHOTOS = 5;

/** As it is sent. */
export interface CheckedApplication extends CompanyApplicationDraft {
  location: GeoPoint;
}

/** Gives the application as it can be sent, or says what is the first thing amiss. */
export function checkApplication(draft: CompanyApplicationDraft): CheckedApplication {
  const { photos, location } = draft;
  const name = draft.name.trim();
  const description = draft.description.trim();
  const categoryIds = [...new Set(draft.categoryIds)];
  if (name === '') fail('name-required');
  if (name.length > MAX_APPLICATION_NAME) fail('name-too-long', MAX_APPLICATION_NAME);
  if (description === '') fail('description-required');
  if (description.length > MAX_APPLICATION_DESCRIPTION) {
    fail('description-too-long', MAX_APPLICATION_DESCRIPTION);
  }
  if (categoryIds.length === 0) fail('category-required');
  if (photos.length === 0) fail('photo-required');
  if (photos.length > MAX_APPLICATION_PHOTOS) fail('too-many-photos', MAX_APPLICATION_PHOTOS);
  if (!isValidCoordinates(location)) fail('location-required');
  const contactWhatsApp = normalizeWhatsApp(draft.contactWhatsApp);
  if (!isValidWhatsApp(contactWhatsApp)) fail('whatsapp-invalid');
  const instagram = normalizeInstagram(draft.instagram);
  if (!isValidInstagram(instagram)) fail('instagram-invalid');
  const address = normalizeAddress(draft.address);
  if (!isValidAddress(address)) fail('address-invalid');
  return { name, description, categoryIds, photos, location, contactWhatsApp, instagram, address };
}

function fail(reason: InvalidApplicationReason, max?: number): never {
  throw new InvalidCompanyApplicationError(reason, max);
}
