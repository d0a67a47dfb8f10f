import { useState } from 'react';

import {
  useDeletePackageTemplate,
  useSavePackageTemplate,
} from '#/features/clients/data/use-package-template-writes';
import {
  draftOfTemplate,
  NEW_PACKAGE_TEMPLATE,
  type PackageTemplate,
  type PackageTemplateDraft,
} from '#/modules/clients';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

/** What is typed of a package lies over what is stored, which colleagues may change meanwhile. */
export function usePackageTemplateForm(
  companyId: string,
  template: PackageTemplate | null,
  onClose: () => void,
) {
  const [changes, setChanges] = useState<Partial<PackageTemplateDraft>>({});
  const saving = useSavePackageTemplate(companyId);
  const deletion = useDeletePackageTemplate(companyId);
  const oneAtATime = useOneAtATime();
  const draft = { ...(template ? draftOfTemplate(template) : NEW_PACKAGE_TEMPLATE), ...changes };
  // Closed meanwhile, the sheet is gone, and with it what follows here.
  const done = { onSuccess: onClose };
  return {
    draft,
    change: (patch: Partial<PackageTemplateDraft>) => setChanges((current) => ({ ...current, ...patch })),
    save: () => void oneAtATime(() => saving.mutateAsync({ template, changes }, done).catch(() => {})),
    remove: () =>
      void oneAtATime(async () => template && deletion.mutateAsync(template.id, done).catch(() => {})),
    isSaving: saving.isPending,
    isDeleting: deletion.isPending,
    /** Of the latest try. */
    error: deletion.submittedAt > saving.submittedAt ? deletion.error : saving.error,
  };
}

export type PackageTemplateFormState = ReturnType<typeof usePackageTemplateForm>;
