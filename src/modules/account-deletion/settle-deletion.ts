import { settleWrite } from '#/core/query/settle-write';

import type { HttpAccountDeletionRepository } from './http-account-deletion-repository';
import type { AccountDeletionStatus } from './schemas';

/** Asks for the deletion or takes that back, and gives what the server has then, though its answer be lost. */
export async function settleDeletion(
  deletions: HttpAccountDeletionRepository,
  pending: boolean,
  send: () => Promise<AccountDeletionStatus>,
): Promise<AccountDeletionStatus> {
  const status = await settleWrite<AccountDeletionStatus>({
    send,
    isDone: async () => {
      const held = await deletions.getStatus();
      return held.pending === pending && held;
    },
  });
  return status!;
}
