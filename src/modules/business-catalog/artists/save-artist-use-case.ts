import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { LastTry } from '#/core/query/save-new-record';
import { withToggles } from '#/core/toggles';
import { ArtistSaveError } from '#/modules/business-catalog/errors';
import { layOver } from '#/modules/business-catalog/lay-over';
import type { MyArtist } from '#/modules/business-catalog/records/artist-schemas';
import { saveOverNewest } from '#/core/query/save-over-newest';
import { savePhoto } from '#/modules/business-catalog/save-photo';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';
import { isValid } from '#/modules/business-catalog/services/service-rules';

import { type ArtistDraft, type ArtistEdits, validateArtist } from './artist-rules';

export interface ArtistSave extends LastTry {
  /** Left out for a new artist, who then gets an invitation. */
  id?: string;
  /** What was changed, or typed of a new one: the rest stays as others have left it. */
  draft: ArtistEdits;
  photo?: PickedPhoto | null;
}

/** Of an artist without access, the address may be missing. */
type Fields = Partial<Omit<ArtistDraft, 'email'> & { email: string | null }>;

export class SaveArtistUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /** Fails with a `PhotoNotSavedError` when all but the photo is saved. */
  async execute(companyId: string, { id, draft, photo, otherIds }: ArtistSave): Promise<MyArtist> {
    const { services = {}, ...fields } = draft;
    const readAll = () => this.catalog.getArtists(companyId);
    const saved = await saveOverNewest({
      id,
      otherIds,
      readAll,
      isLike: ({ email }) => email?.toLowerCase() === draft.email?.trim().toLowerCase(),
      send: async (formerId, former) => {
        if (formerId !== undefined && !former)
          throw new ArtistSaveError('quorvane.business.artist.error-service-gone');
        const serviceIds = withToggles(former?.serviceIds ?? [], services);
        const body = toBody({ ...layOver<Fields>(former, fields), serviceIds });
        if (!isValid(validateArtist(body))) throw new Error('InvalidArtist');
        return former
          ? this.catalog.updateArtist(companyId, former.id, body)
          : this.catalog.addArtist(companyId, body);
      },
    });
    if (photo) {
      await savePhoto(
        saved,
        (artistId) => this.catalog.uploadArtistPhoto(companyId, artistId, photo),
        readAll,
      );
    }
    return saved;
  }
}

function toBody(draft: Fields): ArtistDraft {
  return {
    name: draft.name?.trim() ?? '',
    email: draft.email?.trim().toLowerCase() ?? '',
    phone: draft.phone?.trim() || null,
    serviceIds: [...new Set(draft.serviceIds)],
  };
}
