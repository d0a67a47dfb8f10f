import { settleWrite } from '#/core/query/settle-write';
import { type TranslatedText, translatedTextInput, translationWith } from '#/core/texts/translated-text';
import type { DeltaClientPackagesRepository } from '#/modules/clients/server/delta-client-packages-repository';

import { PACKAGE_NAME_MAX } from './package-templates';

export class SavePackageTemplateTranslationUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  /** Takes what was typed; the rest stays as others have left it. */
  async execute(
    companyId: string,
    id: string,
    language: string,
    typed: Partial<TranslatedText>,
  ): Promise<void> {
    const read = async () => {
      const templates = await this.packages.syncTemplates(companyId);
      return templates.find((template) => template.id === id)?.translations[language];
    };
    const former = await read();
    const { name } = translatedTextInput(translationWith(typed, former), PACKAGE_NAME_MAX);
    await settleWrite({
      send: () => this.packages.saveTemplateTranslation(companyId, id, language, name),
      isDone: async () => {
        const saved = await read();
        // Saved as it was, it counts as up to date again.
        return saved?.name === name && saved.updatedAt !== former?.updatedAt;
      },
    });
  }
}
