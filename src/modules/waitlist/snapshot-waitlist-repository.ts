import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { readList } from '#/core/sync/read-list';
import { rowSchema } from '#/core/sync/row-schema';
import { inRows } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import {
  JoinWaitlistDtoSchema,
  type JoinWaitlistRequest,
  type JoinWaitlistResult,
  TakeOfferDtoSchema,
  type WaitlistEntry,
  WaitlistEntryDtoSchema,
} from './schemas';
import { type TakeOutcome, toTakeOutcome } from './take-outcome';
import { toJoinError } from './waitlist-join-error';

const PATH = '/api/clients/me/waitlist';
const WAITLIST = inRows('waitlist', ({ id }: WaitlistEntry) => id);
const ENTRIES = rowSchema(WaitlistEntryDtoSchema, ({ id }) => id);

/** The consumer's waiting lists. The server always gives all of them. */
export class SnapshotWaitlistRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly http: Pick<HttpClient, 'get' | 'post'>,
    store: SqliteRowStore,
  ) {
    this.snapshots = new Snapshots(store);
  }

  /** Null before the first sync. */
  getLocal(): Promise<WaitlistEntry[] | null> {
    return this.snapshots.read(WAITLIST);
  }

  sync(): Promise<WaitlistEntry[]> {
    return this.snapshots.sync(WAITLIST, async () =>
      readList(WAITLIST.collection, ENTRIES, await this.http.get(PATH, { verify: true })),
    );
  }

  async join(request: JoinWaitlistRequest): Promise<JoinWaitlistResult> {
    const answer = await this.http.post(PATH, request).catch((error) => {
      throw toJoinError(error);
    });
    const result = JoinWaitlistDtoSchema.parse(answer);
    this.syncAfterWrite();
    return result;
  }

  async leave(id: string): Promise<void> {
    await this.http.post(apiPath`/api/clients/me/waitlist/${id}/leave`);
    this.syncAfterWrite();
  }

  async take(id: string): Promise<TakeOutcome> {
    const answer = await this.http.post(apiPath`/api/clients/me/waitlist/${id}/take`);
    const { outcome } = TakeOfferDtoSchema.parse(answer);
    this.syncAfterWrite();
    return toTakeOutcome(outcome);
  }

  async decline(id: string): Promise<void> {
    await this.http.post(apiPath`/api/clients/me/waitlist/${id}/decline`);
    this.syncAfterWrite();
  }

  /** What the server has accepted is done, whether or not the list can be read again right now. */
  private syncAfterWrite(): void {
    this.sync().catch(() => {});
  }
}
