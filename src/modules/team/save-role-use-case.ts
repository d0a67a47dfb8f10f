import type { LastTry } from '#/core/query/save-new-record';
import { saveOverNewest } from '#/core/query/save-over-newest';

import type { DeltaTeamRepository } from './delta-team-repository';
import { draftOfRole, editRole, type RoleEdits, roleInput } from './role-rules';
import type { RoleDraft } from './team-schemas';

export interface RoleSave extends LastTry {
  /** Left out for a new one. */
  id?: string;
  /** What the form began with. */
  start: RoleDraft;
  edits: RoleEdits;
}

export class SaveRoleUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(companyId: string, { start, edits, ...save }: RoleSave): Promise<void> {
    const input = roleInput(editRole(start, edits));
    await saveOverNewest({
      ...save,
      readAll: async () => (await this.team.syncRoles(companyId)).roles,
      isLike: ({ baseName }) => baseName === input.name,
      send: (id, newest) =>
        this.team.saveRole(companyId, id, newest ? roleInput(editRole(draftOfRole(newest), edits)) : input),
    });
  }
}
