import { settleWrite } from '#/core/query/settle-write';
import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';

import type { HttpAuthRepository } from './http-auth-repository';

export class CompleteProfileUseCase {
  constructor(
    private readonly auth: HttpAuthRepository,
    private readonly session: SecureStoreSessionRepository,
  ) {}

  /** The phone as digits, with the country's calling code first. The session takes the name as the server keeps it. */
  async execute(name: string, phone: string): Promise<void> {
    const saved = await settleWrite({
      send: () => this.auth.setMyProfile(name, phone),
      isDone: async () => {
        const held = await this.auth.getMyProfile();
        return held.name === name && held.phone === phone;
      },
    });
    await this.session.completeLogin(saved?.name ?? name);
  }
}
