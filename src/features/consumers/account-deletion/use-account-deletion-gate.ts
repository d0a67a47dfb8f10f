import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { askedOnce } from '#/core/query/asked-once';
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
    ...askedOnce,
    queryKey: ACCOUNT_DELETION_QUERY_KEY,
    queryFn: () => getAccountDeletionStatusUseCase.execute(),
    enabled,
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
