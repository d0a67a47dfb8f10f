import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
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
      const isDone = async () => (await container.getMyProfileUseCase.execute()).phone === phone;
      const isMerged = await settleWrite({
        // The code may have served already, and its answer was lost.
        send: async () => (await container.mergeAccountUseCase.execute(phone, code)) || isDone(),
        isDone,
      });
      if (isMerged === false) return false;
      // The lists kept here would go on from where this account's syncs stood, without the other's older entries.
      await clearLocalUserState(container, client);
      return true;
    },
  });
}
