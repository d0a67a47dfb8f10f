import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { StaffLists } from '#/core/sync/staff-lists';

import { type CompanyModule, CompanyModulesDtoSchema } from './schemas';

/** Null where nobody knows the list: before the first sync, and for those who may not read it. */
export class DeltaCompanyModulesRepository {
  private readonly lists: StaffLists<{ modules: CompanyModule[] }>;

  constructor(http: Pick<StaffHttpClient, 'post'>, store: SqliteRowStore) {
    this.lists = new StaffLists(http, store, { modules: CompanyModulesDtoSchema });
  }

  async getLocal(companyId: string): Promise<CompanyModule[] | null> {
    const stored = await this.listsFor(companyId).readLocal(['modules']);
    return stored && stored.modules;
  }

  async sync(companyId: string): Promise<CompanyModule[] | null> {
    const { modules } = await this.listsFor(companyId).sync(['modules']);
    return modules;
  }

  private listsFor(companyId: string) {
    return this.lists.get(companyId, `modules:${companyId}`);
  }
}
