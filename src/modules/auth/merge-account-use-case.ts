import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAccountMergeRepository } from './http-account-merge-repository';

export class MergeAccountUseCase {
  constructor(
    private readonly merges: HttpAccountMergeRepository,
    private readonly session: SecureStoreSessionRepository,
  ) {}

  /** False when the code is wrong or expired. */
  async execute(phone: string, code: string): Promise<boolean> {
    const result = await this.merges.merge(phone, code.trim());
    if (result) await this.session.applyLoginResult(result);
    return result !== null;
  }
}
