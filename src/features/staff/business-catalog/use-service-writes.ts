import { useContainer } from '#/container/use-container';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { useSettledWrite } from '#/core/query/use-settled-write';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { ServiceSave } from '#/modules/business-catalog';
import { refreshCatalog } from '#/queries/business-catalog/refresh-catalog';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

/** For one form: after a new service was saved without its photo, the next try changes that service. */
export function useSaveService(companyId: string) {
  const { saveServiceUseCase } = useContainer();
  return useSettledWrite({
    send: useSavingOnce((input: ServiceSave) => saveServiceUseCase.execute(companyId, input)),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useSetServiceVisibility(companyId: string) {
  const { setServiceVisibilityUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ id, isActive }: { id: string; isActive: boolean }) =>
      setServiceVisibilityUseCase.execute(companyId, id, isActive),
    isRepeatable: true,
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

interface ServiceTranslation {
  serviceId: string;
  language: string;
  /** Only what was changed. */
  typed: Partial<TranslatedText>;
}

export function useSaveServiceTranslation(companyId: string) {
  const { saveServiceTranslationUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ serviceId, language, typed }: ServiceTranslation) =>
      saveServiceTranslationUseCase.execute(companyId, serviceId, language, typed),
    isRepeatable: true,
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useDeleteService(companyId: string) {
  const { deleteServiceUseCase, getMyBusinessCatalogUseCase } = useContainer();
  return useRefreshingWrite({
    send: (id: string) => deleteServiceUseCase.execute(companyId, id),
    isDone: async (id) =>
      (await getMyBusinessCatalogUseCase.execute(companyId)).services.every((service) => service.id !== id),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useDeleteServicePhoto(companyId: string) {
  const { deleteServicePhotoUseCase, getMyBusinessCatalogUseCase } = useContainer();
  return useRefreshingWrite({
    send: (id: string) => deleteServicePhotoUseCase.execute(companyId, id),
    isDone: async (id) =>
      (await getMyBusinessCatalogUseCase.execute(companyId)).services.some(
        (service) => service.id === id && service.photoBlobId === null,
      ),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}
