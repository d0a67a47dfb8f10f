import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { GeoPoint } from '#/modules/company-content';

import type { CompanyApplication } from './application-schemas';

/** One that was just chosen, or one of the application that is corrected. */
export type ApplicationPhoto =
  { kind: 'local'; photo: PickedPhoto } | { kind: 'existing'; photo: CompanyApplication['photos'][number] };

/** The texts are as typed. */
export interface CompanyApplicationDraft {
  name: string;
  description: string;
  categoryIds: readonly string[];
  photos: readonly ApplicationPhoto[];
  location: GeoPoint | null;
  contactWhatsApp: string;
  instagram: string;
  address: string;
}
