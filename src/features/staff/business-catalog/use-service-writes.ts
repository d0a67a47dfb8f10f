import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { ServiceSave } from '#/modules/business-catalog';
import { refreshCatalog } from '#/queries/business-catalog/refresh-catalog';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

/**
 * For one form: after a new service was saved without its photo, the next try changes that service. When nobody knows
 * whether it was saved, the next try looks for it first.
 */
export function useSaveService(companyId: string) {
  const { saveServiceUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: ServiceSave) => saveServiceUseCase.execute(companyId, input)),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useSetServiceVisibility(companyId: string) {
  const { setServiceVisibilityUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, isActive }: { id: string; isActive: boolean }) =>
      setServiceVisibilityUseCase.execute(companyId, id, isActive),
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
  return useRefreshedWrite({
    send: ({ serviceId, language, typed }: ServiceTranslation) =>
      saveServiceTranslationUseCase.execute(companyId, serviceId, language, typed),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useDeleteService(companyId: string) {
  const { deleteServiceUseCase } = useContainer();
  return useRefreshedWrite({
    send: (id: string) => deleteServiceUseCase.execute(companyId, id),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

export function useDeleteServicePhoto(companyId: string) {
  const { deleteServicePhotoUseCase } = useContainer();
  return useRefreshedWrite({
    send: (id: string) => deleteServicePhotoUseCase.execute(companyId, id),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}
