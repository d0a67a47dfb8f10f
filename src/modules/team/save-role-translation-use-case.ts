import { settleRepeatable } from '#/core/query/settle-write';
import { type TranslatedText, translatedTextInput, translationWith } from '#/core/texts/translated-text';

import type { DeltaTeamRepository } from './delta-team-repository';
import { ROLE_DESCRIPTION_MAX, ROLE_NAME_MAX } from './role-rules';

export class SaveRoleTranslationUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  /** Takes what was typed; the rest stays as others have left it. */
  execute(companyId: string, id: string, language: string, typed: Partial<TranslatedText>): Promise<void> {
    return settleRepeatable(async () => {
      const newest = (await this.team.syncRoles(companyId)).roles.find((role) => role.id === id);
      const text = translationWith(typed, newest?.translations[language]);
      const input = translatedTextInput(text, ROLE_NAME_MAX, ROLE_DESCRIPTION_MAX);
      await this.team.saveRoleTranslation(companyId, id, language, input);
    });
  }
}
