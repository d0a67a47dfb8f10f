import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { HashSyncedLists } from '#/core/sync/hash-synced-lists';
import { oneFor } from '#/core/sync/one-for';

import { type CompanyModule, CompanyModulesDtoSchema } from './schemas';

/** Those who may not read the list have an empty one. */
export class DeltaCompanyModulesRepository {
  private readonly lists = new Map<string, HashSyncedLists<{ modules: CompanyModule[] }>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  /** Null before the first sync. */
  async getLocal(companyId: string): Promise<CompanyModule[] | null> {
    const stored = await this.listsFor(companyId).readLocal();
    return stored && (stored.modules ?? []);
  }

  async sync(companyId: string): Promise<CompanyModule[]> {
    const { modules } = await this.listsFor(companyId).sync(['modules']);
    return modules ?? [];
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
