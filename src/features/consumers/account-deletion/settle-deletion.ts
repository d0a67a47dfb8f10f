import type { Container } from '#/container/create-container';
import { settleWrite } from '#/core/query/settle-write';
import type { AccountDeletionStatus } from '#/modules/account-deletion';

/** Asks for the deletion or takes that back, and gives what the server has then, though its answer be lost. */
export async function settleDeletion(
  { getAccountDeletionStatusUseCase }: Pick<Container, 'getAccountDeletionStatusUseCase'>,
  pending: boolean,
  send: () => Promise<AccountDeletionStatus>,
): Promise<AccountDeletionStatus> {
  let held!: AccountDeletionStatus;
  const answer = await settleWrite({
    send,
    isDone: async () => {
      held = await getAccountDeletionStatusUseCase.execute();
      return held.pending === pending;
    },
  });
  return answer ?? held;
}
