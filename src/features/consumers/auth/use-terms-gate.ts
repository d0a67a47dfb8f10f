import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { askedOnce } from '#/core/query/asked-once';

const TERMS_QUERY_KEY = ['moderation', 'terms'];

/** Tells whether a signed-in user has to accept the terms first. Whoever can't be asked about is let through. */
export function useTermsGate(enabled: boolean): { mustAccept: boolean } {
  const { resolveTermsUseCase } = useContainer();
  const { data: decision } = useQuery({
    ...askedOnce,
    queryKey: TERMS_QUERY_KEY,
    queryFn: () => resolveTermsUseCase.execute(),
    enabled,
  });
  return { mustAccept: enabled && decision === 'ask' };
}

export function useAcceptTerms() {
  const { acceptTermsUseCase } = useContainer();
  return useMutation({
    mutationFn: async (_: void, { client }) => {
      await acceptTermsUseCase.execute();
      client.setQueryData(TERMS_QUERY_KEY, 'accepted');
    },
  });
}
