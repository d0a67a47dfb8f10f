import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import { oneFor } from '#/core/sync/one-for';
import { rowSchema } from '#/core/sync/row-schema';

import { type Visit, VisitDtoSchema } from './schemas';

/** The consumer's visits. The server names their services in the language of the app. */
export class DeltaVisitsRepository {
  private readonly collections = new Map<string, DeltaSyncedCollection<Visit>>();

  constructor(
    private readonly http: Pick<HttpClient, 'post'>,
    private readonly store: SqliteRowStore,
    private readonly appLanguage: () => string,
  ) {}

  getLocal(): Promise<Visit[]> {
    return this.visits().readLocal();
  }

  sync(): Promise<Visit[]> {
    return this.visits().sync();
  }

  private visits(): DeltaSyncedCollection<Visit> {
    return oneFor(
      this.collections,
      this.appLanguage(),
      (language) =>
        new DeltaSyncedCollection(
          this.store.inLanguage(language),
          'visits',
          rowSchema(VisitDtoSchema, ({ bookingGroupId }) => bookingGroupId),
          (knownIds, since) =>
            this.http.post('/api/bookings/mine/sync', { knownIds, since }, { reads: true }),
        ),
    );
  }
}
