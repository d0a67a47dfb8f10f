import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { PACKAGE_NAME_MAX } from './package-templates';

export class SavePackageTemplateTranslationUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  async execute(companyId: string, templateId: string, language: string, name: string): Promise<void> {
    const trimmed = name.trim();
    if (!trimmed || trimmed.length > PACKAGE_NAME_MAX) throw new Error('invalid-translation');
    await this.packages.saveTemplateTranslation(companyId, templateId, language, trimmed);
  }
}
