import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { EmployeeAccess, RoleSave, SquadSave } from '#/modules/team';
import { businessKey } from '#/queries/business-catalog/business-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

import { teamKey } from './team-key';

/** The company's artists tell of their roles, too. */
const refreshTeam = (client: QueryClient, companyId: string) =>
  refreshAfterWrite(client, [teamKey(companyId), businessKey(companyId)]);

/** For one form: when nobody knows whether a new squad was saved, the next try looks for it first. */
export function useSaveSquad(companyId: string) {
  const { saveSquadUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: SquadSave) => saveSquadUseCase.execute(companyId, input)),
    refresh: (client) => refreshTeam(client, companyId),
  });
}

export function useDeleteSquad(companyId: string) {
  const { deleteSquadUseCase } = useContainer();
  return useRefreshedWrite({
    send: (squadId: string) => deleteSquadUseCase.execute(companyId, squadId),
    refresh: (client) => refreshTeam(client, companyId),
  });
}

/** For one form, as with a squad. */
export function useSaveRole(companyId: string) {
  const { saveRoleUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce((input: RoleSave) => saveRoleUseCase.execute(companyId, input)),
    refresh: (client) => refreshTeam(client, companyId),
  });
}

interface RoleTranslation {
  id: string;
  language: string;
  /** Only what was changed. */
  typed: Partial<TranslatedText>;
}

export function useSaveRoleTranslation(companyId: string) {
  const { saveRoleTranslationUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, language, typed }: RoleTranslation) =>
      saveRoleTranslationUseCase.execute(companyId, id, language, typed),
    refresh: (client) => refreshTeam(client, companyId),
  });
}

export function useDeleteRole(companyId: string) {
  const { deleteRoleUseCase } = useContainer();
  return useRefreshedWrite({
    send: (roleId: string) => deleteRoleUseCase.execute(companyId, roleId),
    refresh: (client) => refreshTeam(client, companyId),
  });
}

export function useSetArtistRole(companyId: string) {
  const { setArtistRoleUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ artistId, access }: { artistId: string; access: EmployeeAccess }) =>
      setArtistRoleUseCase.execute(companyId, artistId, access),
    refresh: (client) => refreshTeam(client, companyId),
  });
}
