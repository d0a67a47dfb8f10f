import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { DeltaSyncedCollection } from '#/core/sync/delta-synced-collection';
import { rowSchema } from '#/core/sync/row-schema';

const FollowedCompanySchema = z.object({
  id: z.string(),
  name: z.string(),
  slug: z.string(),
  profilePhotoBlobId: z.string().nullable().default(null),
  followedAt: z.string(),
});

export type FollowedCompany = z.output<typeof FollowedCompanySchema>;

export class DeltaFollowedCompaniesRepository {
  private readonly companies: DeltaSyncedCollection<FollowedCompany>;

  constructor(http: Pick<HttpClient, 'post'>, store: SqliteRowStore) {
    this.companies = new DeltaSyncedCollection(
      store,
      'followed-companies:v1',
      rowSchema(FollowedCompanySchema, ({ id }) => id),
      (knownIds, since) => http.post('/api/companies/followed/sync', { knownIds, since }, { reads: true }),
    );
  }

  getLocal(): Promise<FollowedCompany[]> {
    return this.companies.readLocal();
  }

  sync(): Promise<FollowedCompany[]> {
    return this.companies.sync();
  }
}
