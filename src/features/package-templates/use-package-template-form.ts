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
import { useSheetWrites } from '#/ui/business/use-sheet-writes';

/** What is typed of a package lies over what is stored, which colleagues may change meanwhile. */
export function usePackageTemplateForm(
  companyId: string,
  template: PackageTemplate | null,
  onDone: () => void,
) {
  const [changes, setChanges] = useState<Partial<PackageTemplateDraft>>({});
  const { save, ...writes } = useSheetWrites({
    saving: useSavePackageTemplate(companyId),
    deletion: useDeletePackageTemplate(companyId),
    onDone,
  });
  return {
    ...writes,
    draft: { ...(template ? draftOfTemplate(template) : NEW_PACKAGE_TEMPLATE), ...changes },
    change: (patch: Partial<PackageTemplateDraft>) => setChanges((current) => ({ ...current, ...patch })),
    save: () => save({ template, changes }),
  };
}

export type PackageTemplateFormState = ReturnType<typeof usePackageTemplateForm>;
