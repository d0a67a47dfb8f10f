import { settleRepeatable } from '#/core/query/settle-write';
import { type TranslatedText, translatedTextInput, translationWith } from '#/core/texts/translated-text';

import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { PROMOTION_DESCRIPTION_MAX, PROMOTION_NAME_MAX } from './promotion-rules';

export class SavePromotionTranslationUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  /** Takes what was typed; the rest stays as others have left it. */
  execute(companyId: string, id: string, language: string, typed: Partial<TranslatedText>): Promise<void> {
    const send = async () => {
      const promotions = await this.promotions.syncPromotions(companyId);
      const newest = promotions.find((promotion) => promotion.id === id);
      const text = translationWith(typed, newest?.translations[language]);
      const input = translatedTextInput(text, PROMOTION_NAME_MAX, PROMOTION_DESCRIPTION_MAX);
      await this.promotions.savePromotionTranslation(companyId, id, language, input);
    };
    return settleRepeatable(send);
  }
}
