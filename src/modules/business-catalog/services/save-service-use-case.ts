import type { PickedPhoto } from '#/core/photos/pick-photos';
import { settleWrite } from '#/core/query/settle-write';
import { ServiceSaveError } from '#/modules/business-catalog/errors';
import { layOver } from '#/modules/business-catalog/lay-over';
import type { MyService } from '#/modules/business-catalog/records/catalog-schemas';
import { saveNewRecord } from '#/core/query/save-new-record';
import { savePhoto } from '#/modules/business-catalog/save-photo';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { isValid, type ServiceDraft, validateDraft } from './service-rules';

export interface ServiceSave {
  /** Left out for a new service. */
  id?: string;
  /** Of a service that is there already, only what was changed: the rest stays as others have left it. */
  draft: Partial<ServiceDraft>;
  photo?: PickedPhoto | null;
  /** When it is in doubt whether a new service was saved: those that were there before. */
  otherIds?: ReadonlySet<string>;
}

export class SaveServiceUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /** Fails with a `PhotoNotSavedError` when all but the photo is saved. */
  async execute(companyId: string, { id, draft, photo, ...tried }: ServiceSave): Promise<MyService> {
    const readAll = async () => (await this.catalog.getCatalog(companyId)).services;
    const services = await readAll();
    const otherIds = tried.otherIds ?? new Set(services.map((service) => service.id));
    const isAdded = (service: MyService) => !otherIds.has(service.id) && service.name === draft.name?.trim();
    const former = services.find((service) => (id === undefined ? isAdded(service) : service.id === id));
    if (id !== undefined && !former) throw new ServiceSaveError('quorvane.translations.error-gone');

    const body = toBody(layOver(former, draft));
    if (!isValid(validateDraft(body))) throw new Error('InvalidDraft');
    const saved = former
      ? await settleWrite({
          send: () => this.catalog.updateService(companyId, former.id, body),
          isRepeatable: true,
        })
      : await saveNewRecord(
          () => this.catalog.createService(companyId, body),
          async () => (await readAll()).find(isAdded),
          otherIds,
        );
    if (photo) {
      await savePhoto(
        saved!,
        (serviceId) => this.catalog.uploadServicePhoto(companyId, serviceId, photo),
        readAll,
      );
    }
    return saved!;
  }
}

function toBody(draft: Partial<ServiceDraft>): ServiceDraft {
  const { categoryId = '', name = '', durationMinutes = NaN, price = NaN, description = '' } = draft;
  return { categoryId, name: name.trim(), durationMinutes, price, description: description.trim() };
}
