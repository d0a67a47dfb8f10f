import { type TranslatedText, translatedTextInput } from '#/core/texts/translated-text';

import type { DeltaTeamRepository } from './delta-team-repository';
import { ROLE_DESCRIPTION_MAX, ROLE_NAME_MAX } from './role-rules';

export class SaveRoleTranslationUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(companyId: string, id: string, language: string, text: TranslatedText): Promise<void> {
    const input = translatedTextInput(text, ROLE_NAME_MAX, ROLE_DESCRIPTION_MAX);
    await this.team.saveRoleTranslation(companyId, id, language, input);
  }
}
