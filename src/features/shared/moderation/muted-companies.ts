import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { compareTexts } from '#/core/compare-texts';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useModerationStore } from '#/modules/moderation';
import { keepPlaceWithout } from '#/queries/feed/posts-being-read';

export const MUTED_COMPANIES_QUERY_KEY = ['moderation', 'muted-companies'];

/** Those that the server knows of. */
export function useMutedCompanies(enabled = true) {
  const { getLocalMutedCompaniesUseCase, syncMutedCompaniesUseCase } = useContainer();
  return useLocalFirst(
    MUTED_COMPANIES_QUERY_KEY,
    () => getLocalMutedCompaniesUseCase.execute(),
    () => syncMutedCompaniesUseCase.execute(),
    { enabled },
  );
}

/** Latest first, without those whose mute was just taken back. */
export function useMutedCompaniesList() {
  const { data, isPending, isError, refetch } = useMutedCompanies();
  const mutedIds = useModerationStore((state) => state.mutedCompanyIds);
  const companies = (data ?? [])
    .filter(({ id }) => mutedIds[id])
    .sort((a, b) => compareTexts(b.mutedAt, a.mutedAt));
  return { companies, isPending, isError, refetch };
}

/** Counts at once; the server hears of it as soon as there is a network. */
export function useToggleMuteCompany() {
  const { pendingActions } = useContainer();
  const { setMuted } = useModerationStore.getState();
  return useMutation({
    onMutate: ({ companyId, muted }) => {
      if (muted) keepPlaceWithout(companyId);
      setMuted(companyId, muted);
    },
    mutationFn: ({ companyId, muted }: { companyId: string; muted: boolean }) =>
      pendingActions.enqueue('mute', companyId, muted),
    onError: (_error, { companyId, muted }) => setMuted(companyId, !muted),
  });
}
