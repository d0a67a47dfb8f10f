import type { DeltaTeamRepository } from './delta-team-repository';
import { ROLE_DESCRIPTION_MAX, ROLE_NAME_MAX } from './role-rules';

export class SaveRoleTranslationUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(
    companyId: string,
    id: string,
    language: string,
    input: { name: string; description: string },
  ): Promise<void> {
    const name = input.name.trim();
    const description = input.description.trim();
    if (!name || name.length > ROLE_NAME_MAX || description.length > ROLE_DESCRIPTION_MAX) {
      throw new Error('invalid-translation');
    }
    await this.team.saveRoleTranslation(companyId, id, language, { name, description });
  }
}
