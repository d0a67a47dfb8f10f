import { requestStart, type SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { readRows } from '#/core/sync/read-rows';
import { SyncRuns } from '#/core/sync/sync-runs';

import {
  JoinWaitlistDtoSchema,
  type JoinWaitlistRequest,
  type JoinWaitlistResult,
  TakeOfferDtoSchema,
  WaitlistDtoSchema,
  type WaitlistEntry,
} from './schemas';
import { type TakeOutcome, toTakeOutcome } from './take-outcome';
import { toJoinError } from './waitlist-join-error';

const PATH = '/api/clients/me/waitlist';
const COLLECTION = 'waitlist';

/** The consumer's waiting lists. The server always gives all of them. */
export class SnapshotWaitlistRepository {
  private readonly syncs = new SyncRuns<void, WaitlistEntry[]>(() => this.doSync());

  constructor(
    private readonly http: Pick<HttpClient, 'get' | 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** Null before the first sync. */
  async getLocal(): Promise<WaitlistEntry[] | null> {
    const { rows, start } = await readRows<WaitlistEntry>(this.store, COLLECTION);
    return start.since === null ? null : rows;
  }

  sync(): Promise<WaitlistEntry[]> {
    return this.syncs.run();
  }

  async join(request: JoinWaitlistRequest): Promise<JoinWaitlistResult> {
    const answer = await this.http.post(PATH, request).catch((error) => {
      throw toJoinError(error);
    });
    const result = JoinWaitlistDtoSchema.parse(answer);
    await this.syncAfterWrite();
    return result;
  }

  async leave(id: string): Promise<void> {
    await this.http.post(apiPath`/api/clients/me/waitlist/${id}/leave`);
    await this.syncAfterWrite();
  }

  async take(id: string): Promise<TakeOutcome> {
    const answer = await this.http.post(apiPath`/api/clients/me/waitlist/${id}/take`);
    const { outcome } = TakeOfferDtoSchema.parse(answer);
    await this.syncAfterWrite();
    return toTakeOutcome(outcome);
  }

  async decline(id: string): Promise<void> {
    await this.http.post(apiPath`/api/clients/me/waitlist/${id}/decline`);
    await this.syncAfterWrite();
  }

  /** What the server has accepted is done, whether or not the list can be read again right now. */
  private async syncAfterWrite(): Promise<void> {
    await this.sync().catch(() => {});
  }

  private async doSync(): Promise<WaitlistEntry[]> {
    const start = requestStart();
    const entries = WaitlistDtoSchema.parse(await this.http.get(PATH, { verify: true }));
    const { rows } = await readRows<WaitlistEntry>(this.store, COLLECTION);
    const listedIds = new Set(entries.map(({ id }) => id));
    await this.store.apply(
      COLLECTION,
      entries.map((entry) => [entry.id, JSON.stringify(entry)] as const),
      rows.map(({ id }) => id).filter((id) => !listedIds.has(id)),
      new Date().toISOString(),
      start,
    );
    return entries;
  }
}
