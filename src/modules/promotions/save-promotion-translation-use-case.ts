import { type TranslatedText, translatedTextInput } from '#/core/texts/translated-text';

import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { PROMOTION_DESCRIPTION_MAX, PROMOTION_NAME_MAX } from './promotion-rules';

export class SavePromotionTranslationUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(companyId: string, id: string, language: string, text: TranslatedText): Promise<void> {
    const input = translatedTextInput(text, PROMOTION_NAME_MAX, PROMOTION_DESCRIPTION_MAX);
    await this.promotions.savePromotionTranslation(companyId, id, language, input);
  }
}
