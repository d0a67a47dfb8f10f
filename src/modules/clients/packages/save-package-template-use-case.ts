import type { LastTry } from '#/core/query/save-new-record';
import { saveOverNewest } from '#/core/query/save-over-newest';
import type { PackageTemplate } from '#/modules/clients/records/package-schemas';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { editPackageTemplate, type PackageTemplateEdits, packageTemplateInput } from './package-templates';

export interface PackageTemplateSave extends LastTry {
  /** As it was when its form opened; null for a new one. */
  template: PackageTemplate | null;
  /** Only what was changed: the rest stays as others have left it. */
  changes: PackageTemplateEdits;
}

export class SavePackageTemplateUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  async execute(companyId: string, { template, changes, otherIds }: PackageTemplateSave): Promise<void> {
    const inputOver = (stored: PackageTemplate | null) =>
      packageTemplateInput(editPackageTemplate(stored, changes));
    const input = inputOver(template);
    const inputOverNewest = (newest: PackageTemplate) => {
      const merged = inputOver(newest);
      // An empty list stands for all services. It comes from a choice, never from what two people took out.
      const hasAll = [newest, merged, input].some(({ serviceIds }) => serviceIds.length === 0);
      return changes.services && hasAll ? { ...merged, serviceIds: input.serviceIds } : merged;
    };
    await saveOverNewest({
      id: template?.id,
      otherIds,
      readAll: () => this.packages.syncTemplates(companyId),
      isLike: ({ name }) => name === input.name,
      send: (id, newest) =>
        this.packages.saveTemplate(companyId, id ?? null, newest ? inputOverNewest(newest) : input),
    });
  }
}
