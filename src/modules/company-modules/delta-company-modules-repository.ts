import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { HashSyncedLists } from '#/core/sync/hash-synced-lists';

import { AdminCatalogSyncDtoSchema, type CompanyModule, toModules } from './schemas';

const LIST = 'modules';

export class DeltaCompanyModulesRepository {
  private readonly lists = new Map<string, HashSyncedLists>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** Null before the first sync. */
  async getLocal(companyId: string): Promise<CompanyModule[] | null> {
    const stored = await this.listsFor(companyId).readLocal();
    return stored && toModules(stored[LIST]);
  }

  async sync(companyId: string): Promise<CompanyModule[]> {
    const synced = await this.listsFor(companyId).sync([LIST]);
    return toModules(synced[LIST]);
  }

  private listsFor(companyId: string): HashSyncedLists {
    const collection = `modules:${companyId}`;
    const lists =
      this.lists.get(collection) ??
      new HashSyncedLists(
        this.store,
        collection,
        async (names, knownHashes) => {
          const body = { knownHashes, lists: names };
          const answer = await this.http.post('/api/admin/catalog/sync', body, { companyId, reads: true });
          return AdminCatalogSyncDtoSchema.parse(answer).parts;
        },
        (_, data) => toModules(data),
      );
    this.lists.set(collection, lists);
    return lists;
  }
}
