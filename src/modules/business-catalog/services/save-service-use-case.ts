import type { PickedPhoto } from '#/core/photos/pick-photos';
import type { LastTry } from '#/core/query/save-new-record';
import { ServiceSaveError } from '#/modules/business-catalog/errors';
import { layOver } from '#/modules/business-catalog/lay-over';
import type { MyService } from '#/modules/business-catalog/records/catalog-schemas';
import { saveOverNewest } from '#/core/query/save-over-newest';
import { savePhoto } from '#/modules/business-catalog/save-photo';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { isValid, type ServiceDraft, validateDraft } from './service-rules';

export interface ServiceSave extends LastTry {
  /** Left out for a new service. */
  id?: string;
  /** Of a service that is there already, only what was changed: the rest stays as others have left it. */
  draft: Partial<ServiceDraft>;
  photo?: PickedPhoto | null;
}

export class SaveServiceUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /** Fails with a `PhotoNotSavedError` when all but the photo is saved. */
  async execute(companyId: string, { id, draft, photo, otherIds }: ServiceSave): Promise<MyService> {
    const readAll = async () => (await this.catalog.getCatalog(companyId)).services;
    const saved = await saveOverNewest({
      id,
      otherIds,
      readAll,
      isLike: ({ name }) => name === draft.name?.trim(),
      send: async (formerId, former) => {
        if (formerId !== undefined && !former) throw new ServiceSaveError('quorvane.translations.error-gone');
        const body = toBody(layOver(former, draft));
        if (!isValid(validateDraft(body))) throw new Error('InvalidDraft');
        return former
          ? this.catalog.updateService(companyId, former.id, body)
          : this.catalog.createService(companyId, body);
      },
    });
    if (photo) {
      await savePhoto(
        saved,
        (serviceId) => this.catalog.uploadServicePhoto(companyId, serviceId, photo),
        readAll,
      );
    }
    return saved;
  }
}

function toBody(draft: Partial<ServiceDraft>): ServiceDraft {
  const { categoryId = '', name = '', durationMinutes = NaN, price = NaN, description = '' } = draft;
  return { categoryId, name: name.trim(), durationMinutes, price, description: description.trim() };
}
