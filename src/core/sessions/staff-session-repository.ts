import type { SecureStorage } from '#/platform/secure-storage';

import type { Tokens } from './refresh-tokens';
import { StoredSession } from './stored-session';

export const STORAGE_KEY = 'quorvane.company-auth.session';

export type StaffSession = Tokens;

/** The session of the company that is acted for. */
export class SecureStoreStaffSessionRepository extends StoredSession<object> {
  constructor(storage: SecureStorage, apiBaseUrl: string) {
    super(storage, STORAGE_KEY, `${apiBaseUrl}/api/staff-auth`, {});
  }

  isLoggedIn(): boolean {
    return this.getCurrentSession() !== null;
  }

  applyTokens(accessToken: string, refreshToken: string): Promise<void> {
    return this.replace({}, { accessToken, refreshToken });
  }
}
