import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { AccountDeletionStatus } from '#/modules/account-deletion';
import { useAccountsStore } from '#/modules/accounts';

const ACCOUNT_DELETION_QUERY_KEY = ['account-deletion', 'status'];

/** Tells whether a signed-in user has asked for the account's deletion. Whoever can't be asked about is let through. */
export function useAccountDeletionGate(enabled: boolean): {
  pending: boolean;
  status: AccountDeletionStatus | null;
} {
  const { getAccountDeletionStatusUseCase } = useContainer();
  const { data: status = null } = useQuery({
    queryKey: ACCOUNT_DELETION_QUERY_KEY,
    queryFn: () => getAccountDeletionStatusUseCase.execute(),
    enabled,
    // The answer holds for the whole run, and so does a failure. A read that the app itself broke off, when it came
    // back to the front, has not failed.
    staleTime: 'static',
    retryOnMount: false,
    retry: (_, { name }) => name === 'AbortError',
    meta: { persist: false },
  });
  return { pending: enabled && status !== null && status.pending, status };
}

export function useCancelAccountDeletion() {
  const { cancelAccountDeletionUseCase } = useContainer();
  return useMutation({
    mutationFn: async (_: void, { client }) => {
      const status = await cancelAccountDeletionUseCase.execute();
      useAccountsStore.getState().reload();
      client.setQueryData(ACCOUNT_DELETION_QUERY_KEY, status);
    },
  });
}
