import type { Infrastructure } from '#/core/infrastructure';

import { DeltaTeamRepository } from './delta-team-repository';
import { SaveRoleTranslationUseCase } from './save-role-translation-use-case';
import { SaveRoleUseCase } from './save-role-use-case';
import { SaveSquadUseCase } from './save-squad-use-case';
import {
  DeleteRoleUseCase,
  DeleteSquadUseCase,
  GetLocalRolesUseCase,
  GetLocalSquadsUseCase,
  SetArtistRoleUseCase,
  SyncRolesUseCase,
  SyncSquadsUseCase,
} from './use-cases';

export function createTeamModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const team = new DeltaTeamRepository(staffHttpClient, rowStore);
  return {
    getLocalSquadsUseCase: new GetLocalSquadsUseCase(team),
    syncSquadsUseCase: new SyncSquadsUseCase(team),
    saveSquadUseCase: new SaveSquadUseCase(team),
    deleteSquadUseCase: new DeleteSquadUseCase(team),
    getLocalRolesUseCase: new GetLocalRolesUseCase(team),
    syncRolesUseCase: new SyncRolesUseCase(team),
    saveRoleUseCase: new SaveRoleUseCase(team),
    saveRoleTranslationUseCase: new SaveRoleTranslationUseCase(team),
    deleteRoleUseCase: new DeleteRoleUseCase(team),
    setArtistRoleUseCase: new SetArtistRoleUseCase(team),
  };
}
