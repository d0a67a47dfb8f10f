import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { ROLES_COLLECTION, type TeamRoles } from '#/modules/team';

import { teamKey } from './team-key';

/** The company's roles, and all that a role may allow. */
export function useRoles(companyId: string, enabled = true): LocalFirstResult<TeamRoles> {
  const { getLocalRolesUseCase, syncRolesUseCase } = useContainer();
  const roles = useLocalFirst(
    [...teamKey(companyId), 'roles'],
    () => getLocalRolesUseCase.execute(companyId),
    () => syncRolesUseCase.execute(companyId),
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(ROLES_COLLECTION, null, roles.refetch, enabled);
  return roles;
}
