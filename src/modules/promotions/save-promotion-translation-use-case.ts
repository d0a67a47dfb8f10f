import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { PROMOTION_DESCRIPTION_MAX, PROMOTION_NAME_MAX } from './promotion-rules';

export class SavePromotionTranslationUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(
    companyId: string,
    id: string,
    language: string,
    input: { name: string; description: string },
  ): Promise<void> {
    const name = input.name.trim();
    const description = input.description.trim();
    if (!name || name.length > PROMOTION_NAME_MAX || description.length > PROMOTION_DESCRIPTION_MAX) {
      throw new Error('invalid-translation');
    }
    await this.promotions.savePromotionTranslation(companyId, id, language, { name, description });
  }
}
