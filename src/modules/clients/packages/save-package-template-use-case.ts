import type { PackageTemplateDraft } from '#/modules/clients/records/package-schemas';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { packageTemplateInput } from './package-templates';

export class SavePackageTemplateUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  /** Without an id, a new one. */
  async execute(companyId: string, templateId: string | null, draft: PackageTemplateDraft): Promise<void> {
    await this.packages.saveTemplate(companyId, templateId, packageTemplateInput(draft));
  }
}
