import { useContainer } from '#/container/use-container';
import type { PickedPhoto } from '#/core/photos/pick-photos';
import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TemplateSave } from '#/modules/conversations';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

import { refreshConversations } from './refresh-conversations';

interface TemplateFormSave extends Omit<TemplateSave, 'companyId'> {
  /** For the header; sent only when the template has a picture there. */
  photo?: PickedPhoto | null;
  /** What an earlier try of the same form has added. */
  id?: string;
}

/** For one form: once a new text was saved, but not its picture, the next try changes that text. */
export function useSaveTemplate(companyId: string) {
  const { saveTemplateUseCase, uploadTemplateImageUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce(async ({ photo, id, cellId, ...save }: TemplateFormSave) => {
      const cell = await saveTemplateUseCase.execute({ ...save, companyId, cellId: cellId ?? id ?? null });
      if (!photo || cell.headerKind !== 'image') return cell;
      return uploadTemplateImageUseCase.execute(companyId, cell, photo).catch((cause) => {
        throw new PhotoNotSavedError(cell.id, { cause });
      });
    }),
    refresh: (client) => refreshConversations(client, companyId),
  });
}

/** Deletes a template's text in one language. */
export function useDeleteTemplateCell(companyId: string) {
  const { deleteTemplateCellUseCase } = useContainer();
  return useRefreshedWrite({
    send: (cellId: string) => deleteTemplateCellUseCase.execute(companyId, cellId),
    refresh: (client) => refreshConversations(client, companyId),
  });
}

export function useDeleteTemplate(companyId: string) {
  const { deleteTemplateUseCase } = useContainer();
  return useRefreshedWrite({
    send: (templateId: string) => deleteTemplateUseCase.execute(companyId, templateId),
    refresh: (client) => refreshConversations(client, companyId),
  });
}
