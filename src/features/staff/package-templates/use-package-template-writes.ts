import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { PackageTemplateSave } from '#/modules/clients';
import { clientsKey } from '#/queries/clients/clients-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

const templatesKey = (companyId: string) => [...clientsKey(companyId), 'package-templates'];

/** For one form: when nobody knows whether a new template was saved, the next try looks for it first. */
export function useSavePackageTemplate(companyId: string) {
  const { savePackageTemplateUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: PackageTemplateSave) => savePackageTemplateUseCase.execute(companyId, input)),
    refresh: (client) => refreshAfterWrite(client, [templatesKey(companyId)]),
  });
}

interface PackageTemplateTranslation {
  id: string;
  language: string;
  /** Only what was changed. */
  typed: Partial<TranslatedText>;
}

export function useSavePackageTemplateTranslation(companyId: string) {
  const { savePackageTemplateTranslationUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, language, typed }: PackageTemplateTranslation) =>
      savePackageTemplateTranslationUseCase.execute(companyId, id, language, typed),
    refresh: (client) => refreshAfterWrite(client, [templatesKey(companyId)]),
  });
}

export function useDeletePackageTemplate(companyId: string) {
  const { deletePackageTemplateUseCase } = useContainer();
  return useRefreshedWrite({
    send: (templateId: string) => deletePackageTemplateUseCase.execute(companyId, templateId),
    refresh: (client) => refreshAfterWrite(client, [templatesKey(companyId)]),
  });
}
