import type { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import type { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';
import type { LastRequest } from '#/core/sessions/stored-session';
import type { KeyValueStorage } from '#/platform/key-value-storage';

import type { SecureStoreActiveAccountStorage } from './secure-store-active-account-storage';

const SIGN_OUT_OWED_KEY = 'accounts.sign-out-owed';

export interface PushStep {
  execute: LastRequest;
}

/** Has this device forget who is signed in. The server is told afterwards, and nobody waits for that. */
export class SignOutUseCase {
  constructor(
    private readonly clientSession: Pick<SecureStoreSessionRepository, 'logout' | 'getCurrentSession'>,
    private readonly staffSession: Pick<SecureStoreStaffSessionRepository, 'logout'>,
    private readonly accountStorage: Pick<SecureStoreActiveAccountStorage, 'saveCompanyId'>,
    private readonly marks: KeyValueStorage,
    private readonly unregisterPush: PushStep = { execute: async () => {} },
  ) {}

  /** Takes every step, whatever becomes of the others, and fails afterwards if one did. */
  async execute(): Promise<void> {
    await this.marks.setItem(SIGN_OUT_OWED_KEY, 'true').catch(() => {});
    const outcomes = await Promise.allSettled([
      this.clientSession.logout((accessToken) => this.unregisterPush.execute(accessToken)),
      this.staffSession.logout(),
      this.accountStorage.saveCompanyId(null),
    ]);
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failure) throw failure.reason;
    await this.marks.removeItem(SIGN_OUT_OWED_KEY);
  }

  /** Ends a sign-out that failed or was cut short. Belongs before the first read at start and before a sign-in. */
  async finish(): Promise<void> {
    if ((await this.marks.getItem(SIGN_OUT_OWED_KEY)) !== null) await this.execute();
    // The app may have been closed before the server was told.
    else if (!this.clientSession.getCurrentSession()) void this.unregisterPush.execute(Promise.resolve(null));
  }
}
