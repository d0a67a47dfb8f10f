import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { persistShown } from '#/core/query/query-persister';
import type { CompanyProfile } from '#/modules/company-profile';
import { companyProfileQueryKey } from '#/queries/company-profile/use-company-profile';

/** Asks a private company to be let in, or takes that back. Shows at once; the server hears of it later. */
export function useFollowRequest(slug: string) {
  const { pendingActions } = useContainer();
  const queryKey = companyProfileQueryKey(slug);
  return useMutation({
    onMutate: async ({ request }: { companyId: string; request: boolean }, { client }) => {
      // What is being read may be older than the request.
      await client.cancelQueries({ queryKey });
      const profile = client.getQueryData<CompanyProfile>(queryKey);
      if (profile) {
        client.setQueryData(queryKey, { ...profile, followStatus: request ? 'pending' : 'none' });
      }
      return profile;
    },
    mutationFn: ({ companyId, request }) => pendingActions.enqueue('follow', companyId, request),
    onError: (_error, _request, profile, { client }) => client.setQueryData(queryKey, profile),
    onSettled: (_result, _error, _request, _profile, { client }) => persistShown(client, queryKey),
  });
}
