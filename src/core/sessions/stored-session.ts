import { jsonOrNull } from '#/core/http/json-or-null';
import type { SecureKey, SecureStorage } from '#/platform/secure-storage';
import { createSerialQueue } from '#/platform/serial-queue';

import type { TokenSource } from './access-token-factory';
import { isExpiringSoon } from './jwt';
import { postRefreshToken, refreshTokens, type Tokens } from './refresh-tokens';

/** Gets the session's access token, good for now; null when there is none any more. */
export type LastRequest = (accessToken: Promise<string | null>) => Promise<unknown>;

/**
 * One identity's session: its tokens, refreshed in time, and the details that the identity keeps beside them. It is
 * held in memory and stored as one record.
 */
export abstract class StoredSession<Details extends object> implements TokenSource {
  private tokens: Tokens | null = null;
  private refreshInFlight: { sent: string; done: Promise<Tokens | null> } | null = null;
  /** Phones may finish an earlier write after a later deletion. */
  private readonly storing = createSerialQueue();

  constructor(
    private readonly storage: SecureStorage,
    private readonly storageKey: SecureKey,
    private readonly authAddress: string,
    protected details: Details,
    private readonly onRefreshed: (accessToken: string) => void = () => {},
  ) {}

  async hydrate(): Promise<void> {
    const text = await this.storage.getItem(this.storageKey);
    const stored = jsonOrNull(text ?? '') as (Tokens & Details) | null;
    if (!stored?.accessToken || !stored.refreshToken) return;
    const { accessToken, refreshToken, ...details } = stored;
    this.tokens = { accessToken, refreshToken };
    this.details = { ...this.details, ...details };
  }

  getCurrentSession(): (Tokens & Details) | null {
    return this.tokens && { ...this.tokens, ...this.details };
  }

  async getValidAccessToken(refused?: string): Promise<string | null> {
    const held = this.tokens;
    if (held && (held.accessToken === refused || isExpiringSoon(held.accessToken))) {
      await this.refreshOnce(held.refreshToken);
    }
    return this.tokens?.accessToken ?? null;
  }

  /**
   * Done once the device has forgotten the session. Nobody waits for the server to be told, nor for what `lastRequest`
   * still asks of it in the session's name before that.
   */
  async logout(lastRequest?: LastRequest): Promise<void> {
    const held = this.tokens;
    const forgetting = this.clearSession();
    void this.takeLeave(held, lastRequest).catch(() => {});
    await forgetting;
  }

  clearSession(): Promise<void> {
    return this.forget();
  }

  /** However the session ended: given up here, or refused by the server. */
  protected async forget(): Promise<void> {
    this.tokens = null;
    await this.storing.run(() => this.storage.removeItem(this.storageKey));
  }

  /** When the new session can't be stored, the former one goes on. */
  protected async replace(details: Details, tokens: Tokens | null = this.tokens): Promise<void> {
    const former = { tokens: this.tokens, details: this.details };
    this.tokens = tokens;
    this.details = details;
    try {
      await this.store();
    } catch (error) {
      if (this.tokens === tokens) this.tokens = former.tokens;
      if (this.details === details) this.details = former.details;
      throw error;
    }
  }

  private async takeLeave(held: Tokens | null, lastRequest?: LastRequest): Promise<void> {
    const needsRefresh =
      held !== null &&
      (this.refreshInFlight?.sent === held.refreshToken ||
        (lastRequest !== undefined && isExpiringSoon(held.accessToken)));
    const last = needsRefresh ? this.refreshOnce(held.refreshToken).catch(() => held) : Promise.resolve(held);
    await lastRequest?.(last.then((tokens) => tokens?.accessToken ?? null)).catch(() => {});
    const tokens = await last;
    if (tokens) await postRefreshToken(`${this.authAddress}/logout`, tokens.refreshToken);
  }

  /** Everybody who needs the same token refreshed shares one call, and with it the new tokens. */
  private refreshOnce(sent: string): Promise<Tokens | null> {
    if (this.refreshInFlight?.sent === sent) return this.refreshInFlight.done;
    const flight = {
      sent,
      done: this.doRefresh(sent).finally(() => {
        if (this.refreshInFlight === flight) this.refreshInFlight = null;
      }),
    };
    this.refreshInFlight = flight;
    return flight.done;
  }

  private async doRefresh(sent: string): Promise<Tokens | null> {
    const fresh = await refreshTokens(`${this.authAddress}/token/refresh`, sent);
    // The answer is of no use to a session that was replaced meanwhile, nor does it bring back one that ended.
    if (this.tokens?.refreshToken !== sent) return fresh;
    // Kept even when storing fails: the server soon takes the former ones no more.
    this.tokens = fresh;
    if (fresh) this.onRefreshed(fresh.accessToken);
    await (fresh ? this.store() : this.forget());
    return fresh;
  }

  private async store(): Promise<void> {
    const session = this.getCurrentSession();
    if (!session) return;
    await this.storing.run(() => this.storage.setItem(this.storageKey, JSON.stringify(session)));
  }
}
