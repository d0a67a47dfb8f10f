import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { clearLocalUserState } from '#/features/shared/account/clear-local-user-state';

/** Sends a code to the phone that holds the other account. */
export function useRequestMergeCode() {
  const { requestMergeCodeUseCase } = useContainer();
  return useMutation({ mutationFn: (phone: string) => requestMergeCodeUseCase.execute(phone) });
}

/** Gives false when the code is wrong or expired. */
export function useMergeAccount() {
  const container = useContainer();
  return useMutation({
    mutationFn: async ({ phone, code }: { phone: string; code: string }, { client }) => {
      if (!(await container.mergeAccountUseCase.execute(phone, code))) return false;
      // The lists kept here would go on from where this account's syncs stood, without the other's older entries.
      await clearLocalUserState(container, client);
      return true;
    },
  });
}
