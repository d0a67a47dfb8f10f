import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAuthRepository } from './http-auth-repository';

export class VerifyEmailCodeUseCase {
  constructor(
    private readonly auth: HttpAuthRepository,
    private readonly session: SecureStoreSessionRepository,
  ) {}

  /** False when the code is wrong or expired. */
  async execute(email: string, code: string): Promise<boolean> {
    const result = await this.auth.verifyEmailCode(email, code);
    if (result) await this.session.applyLoginResult(result);
    return result !== null;
  }
}
