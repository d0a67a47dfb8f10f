import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { rowSchema } from '#/core/sync/row-schema';
import { StaffCollections } from '#/core/sync/staff-collections';

import { type FollowRequest, FollowRequestDtoSchema } from './follow-request-schema';

const REQUESTS = rowSchema(FollowRequestDtoSchema, ({ id }) => id);

export class DeltaFollowRequestsRepository {
  private readonly requests: StaffCollections<FollowRequest>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post'>,
    store: SqliteRowStore,
  ) {
    this.requests = new StaffCollections(http, store, '/api/admin/follow-requests', REQUESTS);
  }

  getLocalRequests(companyId: string): Promise<FollowRequest[]> {
    return this.collection(companyId).readLocal();
  }

  syncRequests(companyId: string): Promise<FollowRequest[]> {
    return this.collection(companyId).sync();
  }

  requestsSyncedAt(companyId: string): Promise<string | null> {
    return this.collection(companyId).lastSyncedAt();
  }

  async respond(companyId: string, id: string, accept: boolean): Promise<void> {
    const path = apiPath`/api/admin/follow-requests/${id}/${accept ? 'accept' : 'reject'}`;
    await this.http.post(path, undefined, { companyId });
  }

  private collection(companyId: string) {
    return this.requests.get(companyId, `follow-requests:v1:${companyId}`);
  }
}
