/*
 * Sends what Apple gave to the server and applies the login result to the session. The order
 * matters: if the request fails, the session keeps what it had.
 */
import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAuthRepository } from './http-auth-repository';

export class LoginWithAppleUseCase {
  constructor(
    private readonly auth: HttpAuthRepository,
    private readonly session: SecureStoreSessionRepository,
  ) {}

  async execute(
    identityToken: string,
    fullName: string | null,
    authorizationCode: string | null,
  ): Promise<void> {
    const result = await this.auth.loginWithApple(identityToken, fullName, authorizationCode);
    await this.session.applyLoginResult(result);
  }
}
