import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { type Squad, SQUADS_COLLECTION } from '#/modules/team';
import { teamKey } from '#/queries/team/team-key';

export function useSquads(companyId: string): LocalFirstResult<Squad[]> {
  const { getLocalSquadsUseCase, syncSquadsUseCase } = useContainer();
  const squads = useLocalFirst(
    [...teamKey(companyId), 'squads'],
    () => getLocalSquadsUseCase.execute(companyId),
    () => syncSquadsUseCase.execute(companyId),
    { followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(SQUADS_COLLECTION, null, squads.refetch);
  return squads;
}
