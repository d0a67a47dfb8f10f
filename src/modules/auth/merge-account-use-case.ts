/*
 * Merges the account with the one that has the phone, and applies the new login result to the
 * session before it reports success.
 */
import { settleWrite } from '#/core/query/settle-write';
import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAccountMergeRepository } from './http-account-merge-repository';
import type { HttpAuthRepository } from './http-auth-repository';

export class MergeAccountUseCase {
  constructor(
    private readonly merges: HttpAccountMergeRepository,
    private readonly session: SecureStoreSessionRepository,
    private readonly auth: HttpAuthRepository,
  ) {}

  /** False when the code is wrong or expired. */
  async execute(phone: string, code: string): Promise<boolean> {
    // The profile carries the phone once the merge has taken place.
    const isDone = async () => (await this.auth.getMyProfile()).phone === phone;
    const isMerged = await settleWrite({
      send: async () => {
        const result = await this.merges.merge(phone, code.trim());
        // The code may have served already, and its answer was lost.
        if (!result) return isDone();
        await this.session.applyLoginResult(result);
        return true;
      },
      isDone,
    });
    // Only an explicit false means refused; when settleWrite ends without a value, the merge
    // counts as done.
    return isMerged !== false;
  }
}
