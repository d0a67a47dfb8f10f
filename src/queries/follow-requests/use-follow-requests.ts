import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { FOLLOW_REQUESTS_COLLECTION, type FollowRequest } from '#/modules/follow-requests';
import { COMPANY_KEY } from '#/queries/company-profile/company-key';

const followRequestsKey = (companyId: string) => ['follow-requests', companyId];

/** Who asks to follow a private company, the longest waiting first. */
export function useFollowRequests(companyId: string, enabled = true): LocalFirstResult<FollowRequest[]> {
  const { getLocalFollowRequestsUseCase, syncFollowRequestsUseCase, getFollowRequestsSyncedAtUseCase } =
    useContainer();
  const syncedAt = () => getFollowRequestsSyncedAtUseCase.execute(companyId);
  const requests = useLocalFirst(
    followRequestsKey(companyId),
    () => getLocalFollowRequestsUseCase.execute(companyId),
    () => syncFollowRequestsUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(FOLLOW_REQUESTS_COLLECTION, syncedAt, requests.refetch, enabled);
  return requests;
}

/** For one request: each is answered by itself. Takes whether it is accepted. */
export function useRespondFollowRequest(companyId: string, id: string) {
  const { respondFollowRequestUseCase } = useContainer();
  return useRefreshedWrite({
    send: (accept: boolean) => respondFollowRequestUseCase.execute(companyId, id, accept),
    // The company has a follower more.
    refresh: (client) => refreshAfterWrite(client, [followRequestsKey(companyId), COMPANY_KEY]),
  });
}
