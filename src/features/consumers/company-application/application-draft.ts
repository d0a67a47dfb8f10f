import type { CompanyApplication, CompanyApplicationDraft } from '#/modules/company-application';

/** What the form begins with: an application that is corrected, or nothing. */
export function toDraft(application: CompanyApplication | null): CompanyApplicationDraft {
  const { latitude = null, longitude = null, photos = [] } = application ?? {};
  return {
    name: application?.name ?? '',
    description: application?.description ?? '',
    categoryIds: application?.categoryIds ?? [],
    photos: photos.map((photo) => ({ kind: 'existing', photo })),
    location: latitude !== null && longitude !== null ? { latitude, longitude } : null,
    contactWhatsApp: application?.contactWhatsApp ?? '',
    instagram: application?.instagram ?? '',
    address: application?.address ?? '',
  };
}

/** Whether there is something in every field. What is wrong in one is told once it is sent. */
export function isComplete(draft: CompanyApplicationDraft): boolean {
  const { name, description, contactWhatsApp, instagram, address, categoryIds, photos, location } = draft;
  const texts = [name, description, contactWhatsApp, instagram, address];
  return (
    texts.every((text) => text.trim() !== '') &&
    categoryIds.length > 0 &&
    photos.length > 0 &&
    location !== null
  );
}
