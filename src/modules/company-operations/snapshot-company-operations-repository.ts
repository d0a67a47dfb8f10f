import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { inRow } from '#/core/sync/snapshot-place';
import { Snapshots } from '#/core/sync/snapshots';

import {
  type CompanyDetail,
  CompanyDetailDtoSchema,
  type CompanyOperations,
  toOperations,
} from './company-operations';

const PATH = '/api/admin/my-company';

const placeOf = (companyId: string) =>
  inRow<CompanyOperations>(`company-operations:v1:${companyId}`, 'operations');

export class SnapshotCompanyOperationsRepository {
  private readonly snapshots: Snapshots;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'put'>,
    store: SqliteRowStore,
  ) {
    this.snapshots = new Snapshots(store);
  }

  /** Null before the first sync. */
  getLocal(companyId: string): Promise<CompanyOperations | null> {
    return this.snapshots.read(placeOf(companyId));
  }

  sync(companyId: string): Promise<CompanyOperations> {
    return this.snapshots.sync(placeOf(companyId), async () =>
      toOperations(await this.read(companyId, true)),
    );
  }

  /** The server takes the whole record: it is changed from the one that it has right now. */
  save(companyId: string, change: (newest: CompanyDetail) => CompanyDetail): Promise<CompanyOperations> {
    return this.snapshots.write(placeOf(companyId), async () => {
      const detail = change(await this.read(companyId));
      if (!detail.defaultCommissionEnabled) detail.defaultCommissionPercentage = null;
      await this.http.put(PATH, detail, { companyId });
      // It may keep them in its own way. They are saved even if it can't be asked.
      return toOperations(await this.read(companyId).catch(() => detail));
    });
  }

  private async read(companyId: string, verify = false): Promise<CompanyDetail> {
    return CompanyDetailDtoSchema.parse(await this.http.get(PATH, { companyId, verify }));
  }
}
