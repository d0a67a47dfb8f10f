import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { PagedDeltaCollection } from '#/core/sync/paged-delta-collection';
import { rowSchema } from '#/core/sync/row-schema';

const MutedCompanySchema = z.object({
  id: z.string(),
  name: z.string(),
  slug: z.string(),
  profilePhotoBlobId: z.string().nullable().default(null),
  mutedAt: z.string(),
});

export type MutedCompany = z.output<typeof MutedCompanySchema>;

export class DeltaMutedCompaniesRepository {
  private readonly companies: PagedDeltaCollection<MutedCompany>;

  constructor(http: Pick<HttpClient, 'post'>, store: SqliteRowStore) {
    this.companies = new PagedDeltaCollection(
      store,
      'muted-companies:v1',
      rowSchema(MutedCompanySchema, ({ id }) => id),
      (since, cursor) => http.post('/api/companies/muted/sync', { since, cursor }, { reads: true }),
    );
  }

  getLocal(): Promise<MutedCompany[]> {
    return this.companies.readLocal();
  }

  sync(): Promise<MutedCompany[]> {
    return this.companies.sync();
  }
}
