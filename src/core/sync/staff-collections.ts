import type { SqliteRowStore } from '#/core/database/row-store';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { oneFor } from './one-for';
import { PagedDeltaCollection } from './paged-delta-collection';
import type { RowSchema } from './row-schema';

/** What one address of the server tells of each company, a collection for each name. */
export class StaffCollections<Row> {
  private readonly collections = new Map<string, PagedDeltaCollection<Row>>();

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get'>,
    private readonly store: SqliteRowStore,
    private readonly path: string,
    private readonly schema: RowSchema<Row>,
  ) {}

  get(companyId: string, name: string): PagedDeltaCollection<Row> {
    return oneFor(
      this.collections,
      name,
      () =>
        new PagedDeltaCollection(this.store, name, this.schema, (since, cursor) =>
          this.http.get(this.path, { companyId, params: { since, cursor } }),
        ),
    );
  }
}
