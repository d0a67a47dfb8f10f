import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';

import { toVisit, type Visit, VisitsSyncDtoSchema } from './schemas';

export class DeltaVisitsRepository {
  private readonly visits: DeltaSyncedCollection<Visit>;

  constructor(http: Pick<HttpClient, 'post'>, store: SqliteRowStore) {
    this.visits = new DeltaSyncedCollection(
      store,
      'visits',
      (visit) => visit.id,
      async (knownIds, since) => {
        const answer = await http.post('/api/bookings/mine/sync', { knownIds, since }, { reads: true });
        const { changed, ...delta } = VisitsSyncDtoSchema.parse(answer);
        return { ...delta, changed: changed.map(toVisit) };
      },
    );
  }

  getLocal(): Promise<Visit[]> {
    return this.visits.readLocal();
  }

  sync(): Promise<Visit[]> {
    return this.visits.sync();
  }
}
