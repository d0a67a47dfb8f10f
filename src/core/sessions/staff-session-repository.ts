import { atMost } from '#/core/at-most';
import type { SecureStorage } from '#/platform/secure-storage';

import type { Tokens } from './refresh-tokens';
import { StoredSession } from './stored-session';

export const STORAGE_KEY = 'quorvane.company-auth.session';

const MAX_RENEWAL_MS = 3_000;

export type StaffSession = Tokens;

/** The session of the company that is acted for. */
export class SecureStoreStaffSessionRepository extends StoredSession<object> {
  /** `onRenewed` hears of each new token, which brings the rights as they are now. */
  constructor(storage: SecureStorage, apiBaseUrl: string, onRenewed?: (accessToken: string) => void) {
    super(storage, STORAGE_KEY, `${apiBaseUrl}/api/staff-auth`, {}, onRenewed);
  }

  isLoggedIn(): boolean {
    return this.getCurrentSession() !== null;
  }

  /** Gives a new access token, the held one while no answer comes, and null once the session is over. */
  async renew(): Promise<string | null> {
    const refresh = this.getValidAccessToken(this.getCurrentSession()?.accessToken);
    await atMost(MAX_RENEWAL_MS, refresh).catch(() => {});
    return this.getCurrentSession()?.accessToken ?? null;
  }

  applyTokens(accessToken: string, refreshToken: string): Promise<void> {
    return this.replace({}, { accessToken, refreshToken });
  }
}
