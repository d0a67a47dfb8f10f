import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { HttpError } from '#/core/http/http-error';
import { orGone } from '#/core/http/or-gone';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { StaffLists } from '#/core/sync/staff-lists';
import type { translatedTextInput } from '#/core/texts/translated-text';

import type { roleInput } from './role-rules';
import type { squadInput } from './squad-rules';
import { SquadLeaderTakenError } from './team-errors';
import {
  type EmployeeAccess,
  PermissionDtoSchema,
  type PermissionEntry,
  type Role,
  RoleDtoSchema,
  type Squad,
  SquadDtoSchema,
  type TeamRoles,
} from './team-schemas';

const SQUAD_LISTS = { squads: z.array(SquadDtoSchema) };
const ROLE_LISTS = { roles: z.array(RoleDtoSchema), permissions: z.array(PermissionDtoSchema) };

/** Of two lists that are asked for together, the one that somebody may not read is empty. */
export class DeltaTeamRepository {
  private readonly squadLists: StaffLists<{ squads: Squad[] }>;
  private readonly roleLists: StaffLists<{ roles: Role[]; permissions: PermissionEntry[] }>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post' | 'put' | 'delete'>,
    store: SqliteRowStore,
  ) {
    this.squadLists = new StaffLists(http, store, SQUAD_LISTS);
    this.roleLists = new StaffLists(http, store, ROLE_LISTS);
  }

  /** Null before the first sync. */
  async getLocalSquads(companyId: string): Promise<Squad[] | null> {
    const stored = await this.squadsOf(companyId).readLocal(['squads']);
    return stored && (stored.squads ?? []);
  }

  async syncSquads(companyId: string): Promise<Squad[]> {
    const { squads } = await this.squadsOf(companyId).sync(['squads']);
    return squads ?? [];
  }

  /** Without an id, a new one. */
  async saveSquad(
    companyId: string,
    id: string | undefined,
    { name, leaderId, memberIds }: ReturnType<typeof squadInput>,
  ): Promise<void> {
    const body = { name, leaderEmployeeId: leaderId, memberEmployeeIds: memberIds };
    try {
      await (id === undefined
        ? this.http.post('/api/admin/squads', body, { companyId })
        : this.http.put(apiPath`/api/admin/squads/${id}`, body, { companyId }));
    } catch (error) {
      const isTaken = error instanceof HttpError && error.code === 'SQUAD_LEADER_ALREADY_LEADS';
      throw isTaken ? new SquadLeaderTakenError({ cause: error }) : error;
    }
  }

  async deleteSquad(companyId: string, id: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/squads/${id}`, { companyId }));
  }

  /** Null before the first sync. */
  async getLocalRoles(companyId: string): Promise<TeamRoles | null> {
    const stored = await this.rolesOf(companyId).readLocal(['roles', 'permissions']);
    return stored && { roles: stored.roles ?? [], permissions: stored.permissions ?? [] };
  }

  async syncRoles(companyId: string): Promise<TeamRoles> {
    const { roles, permissions } = await this.rolesOf(companyId).sync(['roles', 'permissions']);
    return { roles: roles ?? [], permissions: permissions ?? [] };
  }

  /** Without an id, a new one. */
  async saveRole(
    companyId: string,
    id: string | undefined,
    role: ReturnType<typeof roleInput>,
  ): Promise<void> {
    await (id === undefined
      ? this.http.post('/api/admin/roles', role, { companyId })
      : this.http.put(apiPath`/api/admin/roles/${id}`, role, { companyId }));
  }

  async saveRoleTranslation(
    companyId: string,
    id: string,
    language: string,
    text: ReturnType<typeof translatedTextInput>,
  ): Promise<void> {
    const path = apiPath`/api/admin/roles/${id}/translations/${language}`;
    await this.http.put(path, text, { companyId });
  }

  async deleteRole(companyId: string, id: string): Promise<void> {
    await orGone(this.http.delete(apiPath`/api/admin/roles/${id}`, { companyId }));
  }

  async setArtistRole(companyId: string, artistId: string, access: EmployeeAccess): Promise<void> {
    await this.http.put(apiPath`/api/admin/employees/${artistId}/access`, access, { companyId });
  }

  private squadsOf(companyId: string) {
    return this.squadLists.get(companyId, `team:${companyId}:squads`);
  }

  private rolesOf(companyId: string) {
    return this.roleLists.get(companyId, `team:${companyId}:roles`);
  }
}
