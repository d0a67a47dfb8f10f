import type { LastTry } from '#/core/query/save-new-record';
import { saveOverNewest } from '#/core/query/save-over-newest';
import type { PackageTemplate, PackageTemplateDraft } from '#/modules/clients/records/package-schemas';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { draftOfTemplate, NEW_PACKAGE_TEMPLATE, packageTemplateInput } from './package-templates';

export interface PackageTemplateSave extends LastTry {
  /** As it was when its form opened; null for a new one. */
  template: PackageTemplate | null;
  /** Only what was changed: the rest stays as others have left it. */
  changes: Partial<PackageTemplateDraft>;
}

export class SavePackageTemplateUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  async execute(companyId: string, { template, changes, otherIds }: PackageTemplateSave): Promise<void> {
    const inputOver = (stored: PackageTemplate | null) =>
      packageTemplateInput({ ...(stored ? draftOfTemplate(stored) : NEW_PACKAGE_TEMPLATE), ...changes });
    const input = inputOver(template);
    await saveOverNewest({
      id: template?.id,
      otherIds,
      readAll: () => this.packages.syncTemplates(companyId),
      isLike: ({ name }) => name === input.name,
      send: (id, newest) =>
        this.packages.saveTemplate(companyId, id ?? null, newest ? inputOver(newest) : input),
    });
  }
}
