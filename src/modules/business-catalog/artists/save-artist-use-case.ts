import type { PickedPhoto } from '#/core/photos/pick-photos';
import { settleWrite } from '#/core/query/settle-write';
import { withToggles } from '#/core/toggles';
import { ArtistSaveError } from '#/modules/business-catalog/errors';
import { layOver } from '#/modules/business-catalog/lay-over';
import type { MyArtist } from '#/modules/business-catalog/records/artist-schemas';
import { saveNewRecord } from '#/core/query/save-new-record';
import { savePhoto } from '#/modules/business-catalog/save-photo';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';
import { isValid } from '#/modules/business-catalog/services/service-rules';

import { type ArtistDraft, type ArtistEdits, validateArtist } from './artist-rules';

export interface ArtistSave {
  /** Left out for a new artist, who then gets an invitation. */
  id?: string;
  /** What was changed, or typed of a new one: the rest stays as others have left it. */
  draft: ArtistEdits;
  photo?: PickedPhoto | null;
  /** When it is in doubt whether a new artist was saved: those who were there before. */
  otherIds?: ReadonlySet<string>;
}

/** Of an artist without access, the address may be missing. */
type Fields = Partial<Omit<ArtistDraft, 'email'> & { email: string | null }>;

export class SaveArtistUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /** Fails with a `PhotoNotSavedError` when all but the photo is saved. */
  async execute(companyId: string, { id, draft, photo, ...tried }: ArtistSave): Promise<MyArtist> {
    const { services = {}, ...fields } = draft;
    const readAll = () => this.catalog.getArtists(companyId);
    const artists = await readAll();
    const otherIds = tried.otherIds ?? new Set(artists.map((artist) => artist.id));
    const isAdded = (artist: MyArtist) =>
      !otherIds.has(artist.id) && artist.email?.toLowerCase() === draft.email?.trim().toLowerCase();
    const former = artists.find((artist) => (id === undefined ? isAdded(artist) : artist.id === id));
    if (id !== undefined && !former) throw new ArtistSaveError('quorvane.business.artist.error-service-gone');

    const serviceIds = withToggles(former?.serviceIds ?? [], services);
    const body = toBody({ ...layOver<Fields>(former, fields), serviceIds });
    if (!isValid(validateArtist(body))) throw new Error('InvalidArtist');
    const saved = former
      ? await settleWrite({
          send: () => this.catalog.updateArtist(companyId, former.id, body),
          isRepeatable: true,
        })
      : await saveNewRecord(
          () => this.catalog.addArtist(companyId, body),
          async () => (await readAll()).find(isAdded),
          otherIds,
        );
    if (photo) {
      await savePhoto(
        saved!,
        (artistId) => this.catalog.uploadArtistPhoto(companyId, artistId, photo),
        readAll,
      );
    }
    return saved!;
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
