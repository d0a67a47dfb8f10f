import { useState } from 'react';

import {
  useDeletePackageTemplate,
  useSavePackageTemplate,
} from '#/features/clients/data/use-package-template-writes';
import { draftOfTemplate, type PackageTemplate, type PackageTemplateDraft } from '#/modules/clients';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

const NEW_TEMPLATE: PackageTemplateDraft = {
  name: '',
  durationDays: 30,
  maxServices: null,
  discountType: 'percentage',
  value: 0,
  isInclude: true,
  active: true,
  serviceIds: [],
};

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
  const draft = { ...(template ? draftOfTemplate(template) : NEW_TEMPLATE), ...changes };
  const id = template?.id ?? null;
  // Closed meanwhile, the sheet is gone, and with it what follows here.
  const done = { onSuccess: onClose };
  return {
    draft,
    change: (patch: Partial<PackageTemplateDraft>) => setChanges((current) => ({ ...current, ...patch })),
    save: () => void oneAtATime(() => saving.mutateAsync({ id, draft }, done).catch(() => {})),
    remove: () => void oneAtATime(async () => id && deletion.mutateAsync(id, done).catch(() => {})),
    isSaving: saving.isPending,
    isDeleting: deletion.isPending,
    /** Of the latest try. */
    error: deletion.submittedAt > saving.submittedAt ? deletion.error : saving.error,
  };
}

export type PackageTemplateFormState = ReturnType<typeof usePackageTemplateForm>;
