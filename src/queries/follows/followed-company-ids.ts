import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { persistShown } from '#/core/query/query-persister';
import { useSessionStore } from '#/core/sessions/session-store';
import { keepPlaceWithout } from '#/queries/feed/posts-being-read';

export const FOLLOWED_COMPANY_IDS_QUERY_KEY = ['catalog', 'followed-company-ids'];

/** Unknown for whoever isn't signed in. */
export function useFollowedCompanyIds() {
  const { getFollowedCompanyIdsUseCase } = useContainer();
  const enabled = useSessionStore((state) => state.hasSession);
  return useQuery({
    queryKey: FOLLOWED_COMPANY_IDS_QUERY_KEY,
    queryFn: () => getFollowedCompanyIdsUseCase.execute(),
    enabled,
  });
}

interface FollowToggle {
  companyId: string;
  follow: boolean;
}

/** Counts at once; the server hears of it as soon as there is a network. */
export function useToggleFollowCompany() {
  const { pendingActions } = useContainer();
  const queryKey = FOLLOWED_COMPANY_IDS_QUERY_KEY;
  return useMutation({
    onMutate: async (toggle: FollowToggle, { client }) => {
      if (!toggle.follow) keepPlaceWithout(toggle.companyId);
      // What is being read may be older than the toggle.
      await client.cancelQueries({ queryKey });
      client.setQueryData<string[]>(queryKey, (ids) => withFollow(ids, toggle));
    },
    mutationFn: ({ companyId, follow }) => pendingActions.enqueue('follow', companyId, follow),
    onError: (_error, { companyId, follow }, _shown, { client }) => {
      client.setQueryData<string[]>(queryKey, (ids) => withFollow(ids, { companyId, follow: !follow }));
    },
    onSettled: async (_result, _error, _toggle, _shown, { client }) => {
      await persistShown(client, queryKey);
      await client.invalidateQueries({ queryKey, refetchType: 'none' });
    },
  });
}

function withFollow(ids: readonly string[] = [], { companyId, follow }: FollowToggle): string[] {
  const others = ids.filter((id) => id !== companyId);
  return follow ? [...others, companyId] : others;
}
