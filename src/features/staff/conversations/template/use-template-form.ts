import { useState } from 'react';

import { type PickedPhoto, pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { conversationsErrorKey } from '#/features/staff/conversations/data/conversations-error-key';
import {
  useDeleteTemplate,
  useDeleteTemplateCell,
  useSaveTemplate,
} from '#/features/staff/conversations/data/use-template-writes';
import {
  draftOfTemplate,
  EMPTY_TEMPLATE_DRAFT,
  type MessageTemplate,
  type MessageVariable,
  type TemplateDraft,
} from '#/modules/conversations';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useTellIfClosed } from '#/ui/kit/use-tell-if-closed';
import { useLeave } from '#/ui/layout/use-leave';

interface EditedText {
  companyId: string;
  /** Null for a new one. */
  template: MessageTemplate | null;
  language: string;
  base: string;
  variables: readonly MessageVariable[] | null;
}

/** What was typed of a template. The rest follows the server, where others may change it meanwhile. */
export function useTemplateForm({ companyId, template, language, base, variables }: EditedText) {
  const [typed, setTyped] = useState<Partial<TemplateDraft>>({});
  const [photo, setPhoto] = useState<PickedPhoto | null>(null);
  const saving = useSaveTemplate(companyId);
  const deletingText = useDeleteTemplateCell(companyId);
  const deleting = useDeleteTemplate(companyId);
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const tellIfClosed = useTellIfClosed(conversationsErrorKey);

  const cell = template?.cells.get(language);
  const start = template ? draftOfTemplate(template, language, base) : EMPTY_TEMPLATE_DRAFT;
  const draft = { ...start, ...typed };
  /** One write at a time. When it fails, `failure` tells why. */
  const run = (write: () => Promise<unknown>) => void oneAtATime(() => write().then(leave, tellIfClosed));
  return {
    draft,
    change: (texts: Partial<TemplateDraft>) => setTyped((current) => ({ ...current, ...texts })),
    photo,
    /** Keeps the template from being saved without it, since it takes a moment to prepare. */
    pickPhoto: () =>
      void oneAtATime(async () => {
        const picked = await pickPhotoFromLibrary();
        if (picked) setPhoto(picked);
      }),
    isBusy: [saving, deletingText, deleting].some(({ isPending }) => isPending),
    failure: saving.error ?? deletingText.error ?? deleting.error,
    save: () =>
      run(() =>
        saving.mutateAsync({
          language,
          draft,
          shown: start,
          photo,
          templateId: template?.id ?? null,
          cellId: cell?.id ?? null,
          allowedTokens: variables && new Set(variables.map(({ token }) => token)),
        }),
      ),
    removeTranslation: () => run(async () => cell && deletingText.mutateAsync(cell.id)),
    remove: () => run(async () => template && deleting.mutateAsync(template.id)),
  };
}
