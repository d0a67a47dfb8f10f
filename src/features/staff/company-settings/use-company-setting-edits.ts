import {
  descriptionPendingSave,
  type GeoPoint,
  normalizeAddress,
  normalizeWhatsApp,
} from '#/modules/company-content';
import { useUpdateCompanyLocation } from '#/queries/company-settings/use-company-location';

import { useUpdateCompanyAddress } from './use-company-privacy';
import { useUpdateCompanyDescription, useUpdateContactWhatsApp } from './use-company-profile-writes';
import { useSettingEdit } from './use-setting-edit';

interface SavedSettings {
  description: string;
  whatsApp: string;
  address: string;
  location: GeoPoint | null;
}

/** What is being changed of how the company presents itself. */
export function useCompanySettingEdits(saved: SavedSettings) {
  const description = useSettingEdit({
    saved: saved.description,
    differs: (text: string) => text.trim() !== saved.description,
    write: useUpdateCompanyDescription(),
    failure: 'quorvane.settings.description-save-failed',
  });
  const address = useSettingEdit({
    saved: saved.address,
    differs: (text: string) => normalizeAddress(text) !== normalizeAddress(saved.address),
    write: useUpdateCompanyAddress(),
    failure: 'quorvane.settings.address-save-failed',
  });
  const whatsApp = useSettingEdit({
    saved: saved.whatsApp,
    // The server may write the number in its own way.
    differs: (text: string) => normalizeWhatsApp(text) !== normalizeWhatsApp(saved.whatsApp),
    write: useUpdateContactWhatsApp(),
    failure: 'quorvane.settings.whatsapp-save-failed',
  });
  const location = useSettingEdit({
    saved: saved.location,
    differs: ({ latitude, longitude }: GeoPoint) =>
      latitude !== saved.location?.latitude || longitude !== saved.location.longitude,
    write: useUpdateCompanyLocation(),
    failure: 'quorvane.location.save-failed',
  });
  const isDirty =
    (description.isChanged && descriptionPendingSave(description.value, saved.description)) ||
    [address, whatsApp, location].some(({ isChanged }) => isChanged);
  return { description, address, whatsApp, location, isDirty };
}
