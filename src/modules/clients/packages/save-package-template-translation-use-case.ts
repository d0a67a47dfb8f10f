import { settleWrite } from '#/core/query/settle-write';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { PACKAGE_NAME_MAX } from './package-templates';

export class SavePackageTemplateTranslationUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  /** Without a name, the one that others have given it counts as up to date. */
  async execute(companyId: string, templateId: string, language: string, typed?: string): Promise<void> {
    const templates = typed === undefined ? await this.packages.syncTemplates(companyId) : [];
    const newest = templates.find(({ id }) => id === templateId)?.translations[language];
    const trimmed = (typed ?? newest?.name ?? '').trim();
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
