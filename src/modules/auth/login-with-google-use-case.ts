/*
 * Sends Google's ID token to the server and applies the answer to the session, which stays as it
 * was if the request throws.
 */
import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAuthRepository } from './http-auth-repository';

export class LoginWithGoogleUseCase {
  constructor(
    private readonly auth: HttpAuthRepository,
    private readonly session: SecureStoreSessionRepository,
  ) {}

  async execute(idToken: string): Promise<void> {
    await this.session.applyLoginResult(await this.auth.loginWithGoogle(idToken));
  }
}
