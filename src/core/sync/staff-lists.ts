import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';

import { HashSyncedLists } from './hash-synced-lists';
import { oneFor } from './one-for';

/** Some of the lists that the server keeps of each company, held under a name for each. */
export class StaffLists<Lists extends Record<string, unknown>> {
  private readonly lists = new Map<string, HashSyncedLists<Lists>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
    private readonly schemas: ConstructorParameters<typeof HashSyncedLists<Lists>>[2],
  ) {}

  get(companyId: string, name: string): HashSyncedLists<Lists> {
    return oneFor(
      this.lists,
      name,
      () =>
        new HashSyncedLists(this.store, name, this.schemas, (body) =>
          this.http.post('/api/admin/catalog/sync', body, { companyId, reads: true }),
        ),
    );
  }
}
