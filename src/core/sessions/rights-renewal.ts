import type { SecureStoreStaffSessionRepository } from './staff-session-repository';
import type { TokenSignal } from './token-signal';

/** Some reads are refused for good, and many at once. */
const REFUSAL_PAUSE_MS = 60_000;

/** Keeps up with what the person may do for the company, which its token tells. */
export class RightsRenewal {
  private refusedAt = -Infinity;

  constructor(
    private readonly session: Pick<SecureStoreStaffSessionRepository, 'isLoggedIn' | 'renew'>,
    private readonly sessionRejected: TokenSignal,
  ) {}

  async renew(): Promise<void> {
    if (this.session.isLoggedIn() && (await this.session.renew()) === null) this.sessionRejected.notify(null);
  }

  /** A refusal may be the first sign that the rights have changed. */
  async renewAfterRefusal(): Promise<void> {
    if (Date.now() - this.refusedAt < REFUSAL_PAUSE_MS) return;
    this.refusedAt = Date.now();
    await this.renew();
  }
}
