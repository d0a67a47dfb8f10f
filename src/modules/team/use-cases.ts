import { byName } from '#/core/by-name';
import { settleRepeatable, settleWrite } from '#/core/query/settle-write';

import type { DeltaTeamRepository } from './delta-team-repository';
import type { EmployeeAccess, Squad, TeamRoles } from './team-schemas';

export class GetLocalSquadsUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(companyId: string): Promise<Squad[] | null> {
    const stored = await this.team.getLocalSquads(companyId);
    return stored && [...stored].sort(byName);
  }
}

export class SyncSquadsUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(companyId: string): Promise<Squad[]> {
    return [...(await this.team.syncSquads(companyId))].sort(byName);
  }
}

export class DeleteSquadUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  execute(companyId: string, squadId: string): Promise<void> {
    return settleWrite({
      asked: ['deleteSquad', companyId, squadId],
      send: () => this.team.deleteSquad(companyId, squadId),
      isDone: async () => (await this.team.syncSquads(companyId)).every(({ id }) => id !== squadId),
    });
  }
}

export class GetLocalRolesUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  execute(companyId: string): Promise<TeamRoles | null> {
    return this.team.getLocalRoles(companyId);
  }
}

export class SyncRolesUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  execute(companyId: string): Promise<TeamRoles> {
    return this.team.syncRoles(companyId);
  }
}

export class DeleteRoleUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  execute(companyId: string, roleId: string): Promise<void> {
    return settleWrite({
      asked: ['deleteRole', companyId, roleId],
      send: () => this.team.deleteRole(companyId, roleId),
      isDone: async () => (await this.team.syncRoles(companyId)).roles.every(({ id }) => id !== roleId),
    });
  }
}

export class SetArtistRoleUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  execute(companyId: string, artistId: string, access: EmployeeAccess): Promise<void> {
    return settleRepeatable(() => this.team.setArtistRole(companyId, artistId, access));
  }
}
