import { bumpLocalDataGeneration } from '#/core/data-generation';
import { oweWipe } from '#/core/query/clear-user-data';
import type { SecureStorage } from '#/platform/secure-storage';

import type { Tokens } from './refresh-tokens';
import { type LastRequest, StoredSession } from './stored-session';

export const STORAGE_KEY = 'quorvane.auth.session';

interface ClientDetails {
  /** Null until the profile is complete. */
  clientName: string | null;
  phone: string;
}

export interface ClientSession extends Tokens, ClientDetails {}

/** The consumer's own session. */
export class SecureStoreSessionRepository extends StoredSession<ClientDetails> {
  constructor(storage: SecureStorage, apiBaseUrl: string) {
    super(storage, STORAGE_KEY, `${apiBaseUrl}/api/auth`, { clientName: null, phone: '' });
  }

  isLoggedIn(): boolean {
    return Boolean(this.getCurrentSession()?.clientName);
  }

  getPhone(): string {
    return this.details.phone;
  }

  setPhone(phone: string): void {
    this.details = { ...this.details, phone };
  }

  /** A result without a name keeps the one held before. */
  applyLoginResult(result: Tokens & { clientName?: string | null }): Promise<void> {
    bumpLocalDataGeneration();
    const { accessToken, refreshToken, clientName } = result;
    const details = { ...this.details, clientName: clientName || this.details.clientName };
    return this.replace(details, { accessToken, refreshToken });
  }

  async completeLogin(clientName: string): Promise<void> {
    // A save that answers after the sign-out must not leave its name for the next person.
    if (this.getCurrentSession()) await this.replace({ ...this.details, clientName });
  }

  override logout(lastRequest?: LastRequest): Promise<void> {
    this.details = { ...this.details, phone: '' };
    return super.logout(lastRequest);
  }

  /** The person leaves. One whose session the server has refused is still there, to be told so. */
  override clearSession(): Promise<void> {
    bumpLocalDataGeneration();
    return super.clearSession();
  }

  protected override async forget(): Promise<void> {
    this.details = { ...this.details, clientName: null };
    await Promise.all([oweWipe(), super.forget()]);
  }
}
