import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { HashSyncedLists } from '#/core/sync/hash-synced-lists';
import { oneFor } from '#/core/sync/one-for';

import { type CompanyModule, CompanyModulesDtoSchema } from './schemas';

/** Null where nobody knows the list: before the first sync, and for those who may not read it. */
export class DeltaCompanyModulesRepository {
  private readonly lists = new Map<string, HashSyncedLists<{ modules: CompanyModule[] }>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  async getLocal(companyId: string): Promise<CompanyModule[] | null> {
    const stored = await this.listsFor(companyId).readLocal();
    return stored && stored.modules;
  }

  async sync(companyId: string): Promise<CompanyModule[] | null> {
    const { modules } = await this.listsFor(companyId).sync(['modules']);
    return modules;
  }

  private listsFor(companyId: string): HashSyncedLists<{ modules: CompanyModule[] }> {
    return oneFor(
      this.lists,
      `modules:${companyId}`,
      (name) =>
        new HashSyncedLists(this.store, name, { modules: CompanyModulesDtoSchema }, (body) =>
          this.http.post('/api/admin/catalog/sync', body, { companyId, reads: true }),
        ),
    );
  }
}
