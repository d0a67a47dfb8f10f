import { settleWrite } from '#/core/query/settle-write';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { PACKAGE_NAME_MAX } from './package-templates';

export class SavePackageTemplateTranslationUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  async execute(companyId: string, templateId: string, language: string, name: string): Promise<void> {
    const trimmed = name.trim();
    if (!trimmed || trimmed.length > PACKAGE_NAME_MAX) throw new Error('invalid-translation');
    await settleWrite({
      asked: ['savePackageTemplateTranslation', companyId, templateId, language, trimmed],
      send: () => this.packages.saveTemplateTranslation(companyId, templateId, language, trimmed),
      isDone: async () =>
        (await this.packages.syncTemplates(companyId)).some(
          ({ id, translations }) => id === templateId && translations[language]?.name === trimmed,
        ),
    });
  }
}
