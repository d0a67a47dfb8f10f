import type { TranslatedText } from '#/core/texts/translated-text';
import { ServiceSaveError } from '#/modules/business-catalog/errors';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { MAX_DESCRIPTION, MAX_NAME } from './service-rules';

export class SaveServiceTranslationUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  async execute(
    companyId: string,
    serviceId: string,
    language: string,
    input: TranslatedText,
  ): Promise<void> {
    const name = input.name.trim();
    const description = input.description.trim();
    if (!name) throw new ServiceSaveError('quorvane.translations.error-name');
    if (name.length > MAX_NAME || description.length > MAX_DESCRIPTION) {
      throw new ServiceSaveError('quorvane.translations.error-save');
    }
    await this.catalog.saveServiceTranslation(companyId, serviceId, language, { name, description });
  }
}
