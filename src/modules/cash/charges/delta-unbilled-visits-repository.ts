import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { oneFor } from '#/core/sync/one-for';
import { PagedDeltaCollection } from '#/core/sync/paged-delta-collection';
import { rowSchema } from '#/core/sync/row-schema';
import {
  type UnbilledVisit,
  UnbilledVisitDtoSchema,
  UnreadableVisitSchema,
} from '#/modules/cash/records/charge-schemas';

const VISITS = rowSchema(UnbilledVisitDtoSchema, ({ bookingGroupId }) => bookingGroupId, {
  remains: UnreadableVisitSchema,
});

/** The visits of which nothing is charged yet. */
export class DeltaUnbilledVisitsRepository {
  private readonly visits = new Map<string, PagedDeltaCollection<UnbilledVisit>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'post'>,
    private readonly store: SqliteRowStore,
  ) {}

  getLocalUnbilled(companyId: string): Promise<UnbilledVisit[]> {
    return this.visitsOf(companyId).readLocal();
  }

  syncUnbilled(companyId: string): Promise<UnbilledVisit[]> {
    return this.visitsOf(companyId).sync();
  }

  unbilledSyncedAt(companyId: string): Promise<string | null> {
    return this.visitsOf(companyId).lastSyncedAt();
  }

  private visitsOf(companyId: string): PagedDeltaCollection<UnbilledVisit> {
    return oneFor(this.visits, `unbilled-visits:v1:${companyId}`, (name) => {
      return new PagedDeltaCollection(this.store, name, VISITS, (since, cursor) =>
        this.http.post('/api/admin/billing/unbilled/sync', { since, cursor }, { companyId, reads: true }),
      );
    });
  }
}
