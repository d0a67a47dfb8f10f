import { apiPath } from '#/core/http/api-path';
import { HttpError } from '#/core/http/http-error';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { TranslationKey } from '#/core/texts/translation-key';
import type { ArtistService } from '#/modules/agenda';
import type { ArtistDraft } from '#/modules/business-catalog/artists/artist-rules';
import {
  ArtistSaveError,
  ServiceCategoriesError,
  ServiceInUseError,
  ServiceSaveError,
} from '#/modules/business-catalog/errors';
import {
  type MyArtist,
  MyArtistDtoSchema,
  MyArtistsDtoSchema,
} from '#/modules/business-catalog/records/artist-schemas';
import {
  type MyBusinessCatalog,
  MyBusinessCatalogDtoSchema,
  type MyService,
  MyServiceDtoSchema,
  SavedCategoriesDtoSchema,
  type ServiceCategoryChoices,
  ServiceCategoryChoicesDtoSchema,
  WhatsAppMessagesDtoSchema,
} from '#/modules/business-catalog/records/catalog-schemas';
import type { ServiceDraft } from '#/modules/business-catalog/services/service-rules';
import { appendFile } from '#/platform/form-file';

import {
  ARTIST_FAILURES,
  CATEGORY_FAILURES,
  failureKey,
  SERVICE_FAILURES,
  TRANSLATION_FAILURES,
} from './failure-keys';

const SERVICES = '/api/admin/my-business/services';
const ARTISTS = '/api/admin/my-business/artists';

/** What a business offers and who works there. */
export class HttpBusinessCatalogRepository {
  constructor(private readonly http: StaffHttpClient) {}

  async getCategoryChoices(companyId: string): Promise<ServiceCategoryChoices> {
    return ServiceCategoryChoicesDtoSchema.parse(
      await this.http.get('/api/admin/categories/available', { companyId }),
    );
  }

  /** Gives the ids as the company has them now. */
  async setCategories(companyId: string, orderedIds: readonly string[]): Promise<string[]> {
    return failingAs(ServiceCategoriesError, CATEGORY_FAILURES, async () => {
      const saved = SavedCategoriesDtoSchema.parse(
        await this.http.put('/api/admin/categories', { orderedIds }, { companyId }),
      );
      return saved.sort((a, b) => a.sortOrder - b.sortOrder).map(({ id }) => id);
    });
  }

  async getCatalog(companyId: string): Promise<MyBusinessCatalog> {
    return MyBusinessCatalogDtoSchema.parse(
      await this.http.get('/api/admin/my-business/catalog', { companyId }),
    );
  }

  createService(companyId: string, draft: ServiceDraft): Promise<MyService> {
    return failingAs(ServiceSaveError, SERVICE_FAILURES, async () =>
      MyServiceDtoSchema.parse(await this.http.post(SERVICES, draft, { companyId })),
    );
  }

  updateService(companyId: string, id: string, draft: ServiceDraft): Promise<MyService> {
    return failingAs(ServiceSaveError, SERVICE_FAILURES, async () =>
      MyServiceDtoSchema.parse(
        await this.http.put(apiPath`/api/admin/my-business/services/${id}`, draft, { companyId }),
      ),
    );
  }

  async setServiceVisibility(companyId: string, id: string, isActive: boolean): Promise<MyService> {
    const path = apiPath`/api/admin/my-business/services/${id}/visibility`;
    return MyServiceDtoSchema.parse(await this.http.patch(path, { isActive }, { companyId }));
  }

  async deleteService(companyId: string, id: string): Promise<void> {
    try {
      await orGone(this.http.delete(apiPath`/api/admin/my-business/services/${id}`, { companyId }));
    } catch (cause) {
      const isInUse = cause instanceof HttpError && cause.code === 'SERVICE_IN_USE';
      throw isInUse ? new ServiceInUseError(undefined, { cause }) : cause;
    }
  }

  async saveServiceTranslation(
    companyId: string,
    serviceId: string,
    language: string,
    { name, description }: TranslatedText,
  ): Promise<void> {
    const path = apiPath`/api/admin/services/${serviceId}/translations/${language}`;
    await failingAs(ServiceSaveError, TRANSLATION_FAILURES, () =>
      this.http.put(path, { name, description: description || null }, { companyId }),
    );
  }

  uploadServicePhoto(companyId: string, serviceId: string, photo: PickedPhoto): Promise<void> {
    return this.upload(companyId, apiPath`/api/admin/services/${serviceId}/photo`, photo);
  }

  async deleteServicePhoto(companyId: string, serviceId: string): Promise<void> {
    await this.http.delete(apiPath`/api/admin/services/${serviceId}/photo`, { companyId });
  }

  async setShowPrices(companyId: string, showPrices: boolean): Promise<void> {
    await this.http.patch('/api/admin/my-company/show-prices', { showPrices }, { companyId });
  }

  /** In place of all that there are, by language. Gives what the company has now. */
  async setWhatsAppMessages(
    companyId: string,
    messages: Record<string, string>,
  ): Promise<Record<string, string>> {
    const path = '/api/admin/my-company/whatsapp-message';
    return WhatsAppMessagesDtoSchema.parse(await this.http.put(path, { messages }, { companyId })).messages;
  }

  async getArtists(companyId: string): Promise<MyArtist[]> {
    return MyArtistsDtoSchema.parse(await this.http.get(ARTISTS, { companyId }));
  }

  addArtist(companyId: string, draft: ArtistDraft): Promise<MyArtist> {
    return readingArtist(() => this.http.post(ARTISTS, draft, { companyId }));
  }

  updateArtist(companyId: string, id: string, draft: ArtistDraft): Promise<MyArtist> {
    const path = apiPath`/api/admin/my-business/artists/${id}`;
    return readingArtist(() => this.http.put(path, draft, { companyId }));
  }

  setArtistActive(companyId: string, id: string, isActive: boolean): Promise<MyArtist> {
    const path = apiPath`/api/admin/my-business/artists/${id}/active`;
    return readingArtist(() => this.http.patch(path, { isActive }, { companyId }));
  }

  async resendArtistInvitation(companyId: string, id: string): Promise<void> {
    const path = apiPath`/api/admin/my-business/artists/${id}/resend-invitation`;
    await failingAs(ArtistSaveError, ARTIST_FAILURES, () => this.http.post(path, undefined, { companyId }));
  }

  /** In place of all that the artist has: those left out are no longer the artist's services. */
  async setArtistServiceTerms(
    companyId: string,
    artistId: string,
    terms: readonly ArtistService[],
  ): Promise<void> {
    const assignments = terms.map(({ commissionType, ...values }) => ({
      ...values,
      commissionType: commissionType === 'fixed' ? 1 : 0,
    }));
    await this.http.put(apiPath`/api/admin/employees/${artistId}/services`, { assignments }, { companyId });
  }

  uploadArtistPhoto(companyId: string, artistId: string, photo: PickedPhoto): Promise<void> {
    return this.upload(companyId, apiPath`/api/admin/employees/${artistId}/photo`, photo);
  }

  private async upload(companyId: string, path: string, photo: PickedPhoto): Promise<void> {
    const form = new FormData();
    await appendFile(form, 'file', photo);
    await this.http.postForm(path, form, { companyId });
  }
}

function readingArtist(request: () => Promise<unknown>): Promise<MyArtist> {
  return failingAs(ArtistSaveError, ARTIST_FAILURES, async () => MyArtistDtoSchema.parse(await request()));
}

async function failingAs<Result>(
  SaveError: new (messageKey: TranslationKey, options: ErrorOptions) => Error,
  keys: Parameters<typeof failureKey>[1],
  request: () => Promise<Result>,
): Promise<Result> {
  try {
    return await request();
  } catch (cause) {
    throw new SaveError(failureKey(cause, keys), { cause });
  }
}
