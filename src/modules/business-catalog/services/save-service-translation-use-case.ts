import { settleRepeatable } from '#/core/query/settle-write';
import { type TranslatedText, translationWith } from '#/core/texts/translated-text';
import { ServiceSaveError } from '#/modules/business-catalog/errors';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { MAX_DESCRIPTION, MAX_NAME } from './service-rules';

export class SaveServiceTranslationUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /** Takes what was typed; the rest stays as others have left it. */
  execute(
    companyId: string,
    serviceId: string,
    language: string,
    typed: Partial<TranslatedText>,
  ): Promise<void> {
    return settleRepeatable(async () => {
      const { services } = await this.catalog.getCatalog(companyId);
      const newest = services.find(({ id }) => id === serviceId);
      const text = translationWith(typed, newest?.translations[language]);
      const name = text.name.trim();
      const description = text.description.trim();
      if (!name) throw new ServiceSaveError('quorvane.translations.error-name');
      if (name.length > MAX_NAME || description.length > MAX_DESCRIPTION) {
        throw new ServiceSaveError('quorvane.translations.error-save');
      }
      await this.catalog.saveServiceTranslation(companyId, serviceId, language, { name, description });
    });
  }
}
