import { hashKey, useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { draftOfTemplate, type PackageTemplateDraft, packageTemplateInput } from '#/modules/clients';

import { clientsKey } from './clients-key';

const templatesKey = (companyId: string) => [...clientsKey(companyId), 'package-templates'];

/** Without an id, it becomes a new template. */
export function useSavePackageTemplate(companyId: string) {
  const { savePackageTemplateUseCase, getLocalPackageTemplatesUseCase, syncPackageTemplatesUseCase } =
    useContainer();
  return useMutation({
    mutationFn: async (
      { id, draft }: { id: string | null; draft: PackageTemplateDraft },
      { client: queries },
    ) => {
      const stored = await getLocalPackageTemplatesUseCase.execute(companyId).catch(() => null);
      const others = new Set(stored?.map((template) => template.id));
      await settleWrite({
        send: () => savePackageTemplateUseCase.execute(companyId, id, draft),
        isDone: async () => {
          const saved = hashKey([packageTemplateInput(draft)]);
          return (await syncPackageTemplatesUseCase.execute(companyId)).some(
            (template) =>
              (id === null ? !others.has(template.id) : template.id === id) &&
              hashKey([draftOfTemplate(template)]) === saved,
          );
        },
      });
      await refreshAfterWrite(queries, [templatesKey(companyId)]);
    },
  });
}

export function useSavePackageTemplateTranslation(companyId: string) {
  const { savePackageTemplateTranslationUseCase, syncPackageTemplatesUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ id, language, name }: { id: string; language: string; name: string }) =>
      savePackageTemplateTranslationUseCase.execute(companyId, id, language, name),
    isDone: async ({ id, language, name }) =>
      (await syncPackageTemplatesUseCase.execute(companyId)).some(
        (template) => template.id === id && template.translations[language]?.name === name.trim(),
      ),
    refresh: (client) => refreshAfterWrite(client, [templatesKey(companyId)]),
  });
}

export function useDeletePackageTemplate(companyId: string) {
  const { deletePackageTemplateUseCase, syncPackageTemplatesUseCase } = useContainer();
  return useRefreshingWrite({
    send: (templateId: string) => deletePackageTemplateUseCase.execute(companyId, templateId),
    isDone: async (templateId) =>
      (await syncPackageTemplatesUseCase.execute(companyId)).every(({ id }) => id !== templateId),
    refresh: (client) => refreshAfterWrite(client, [templatesKey(companyId)]),
  });
}
