import { useState } from 'react';

import { editPackageTemplate, type PackageTemplate, type PackageTemplateEdits } from '#/modules/clients';
import { useSheetWrites } from '#/ui/business/use-sheet-writes';

import { packageTemplateErrorKey } from './package-template-error-key';
import { useDeletePackageTemplate, useSavePackageTemplate } from './use-package-template-writes';

/** What is typed of a package lies over what is stored, which colleagues may change meanwhile. */
export function usePackageTemplateForm(
  companyId: string,
  template: PackageTemplate | null,
  onDone: () => void,
) {
  const [changes, setChanges] = useState<PackageTemplateEdits>({});
  const { save, ...writes } = useSheetWrites({
    saving: useSavePackageTemplate(companyId),
    deletion: useDeletePackageTemplate(companyId),
    errorKey: packageTemplateErrorKey,
    onDone,
  });
  const draft = editPackageTemplate(template, changes);
  const change = (patch: PackageTemplateEdits) => setChanges((current) => ({ ...current, ...patch }));
  return {
    ...writes,
    draft,
    change,
    toggleService: (id: string) =>
      change({ services: { ...changes.services, [id]: !draft.serviceIds.includes(id) } }),
    save: () => save({ template, changes }),
  };
}

export type PackageTemplateFormState = ReturnType<typeof usePackageTemplateForm>;
