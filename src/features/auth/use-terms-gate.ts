import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

const TERMS_QUERY_KEY = ['moderation', 'terms'];

/** Tells whether a signed-in user has to accept the terms first. Whoever can't be asked about is let through. */
export function useTermsGate(enabled: boolean): { mustAccept: boolean } {
  const { resolveTermsUseCase } = useContainer();
  const { data: decision } = useQuery({
    queryKey: TERMS_QUERY_KEY,
    queryFn: () => resolveTermsUseCase.execute(),
    enabled,
    // A failure holds for the whole run, like an answer: nobody shall be stopped in the middle of what they do. A
    // read that the app itself broke off, when it came back to the front, has not failed.
    staleTime: 'static',
    retryOnMount: false,
    retry: (_, { name }) => name === 'AbortError',
    meta: { persist: false },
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
