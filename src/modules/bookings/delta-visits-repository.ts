import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import { rowSchema } from '#/core/sync/row-schema';

import { type Visit, VisitDtoSchema } from './schemas';

export class DeltaVisitsRepository {
  private readonly visits: DeltaSyncedCollection<Visit>;

  constructor(http: Pick<HttpClient, 'post'>, store: SqliteRowStore) {
    this.visits = new DeltaSyncedCollection(
      store,
      'visits',
      rowSchema(VisitDtoSchema, ({ bookingGroupId }) => bookingGroupId),
      (knownIds, since) => http.post('/api/bookings/mine/sync', { knownIds, since }, { reads: true }),
    );
  }

  getLocal(): Promise<Visit[]> {
    return this.visits.readLocal();
  }

  sync(): Promise<Visit[]> {
    return this.visits.sync();
  }
}
