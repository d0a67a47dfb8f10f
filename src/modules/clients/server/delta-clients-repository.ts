import type { SqliteRowStore } from '#/core/database/row-store';
import { apiPath } from '#/core/http/api-path';
import { conflictAs, type Conflicts } from '#/core/http/conflict-as';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import { rowSchema } from '#/core/sync/row-schema';
import { ClientWithoutPhoneError } from '#/modules/clients/errors';
import {
  type CompanyClient,
  CompanyClientDtoSchema,
  CreatedClientDtoSchema,
} from '#/modules/clients/records/client-schemas';

import { StaffCollections } from '#/core/sync/staff-collections';

const CLIENTS = rowSchema(CompanyClientDtoSchema, ({ id }) => id);

const BLOCK_CONFLICTS: Conflicts = {
  CLIENT_WITHOUT_PHONE: (options) => new ClientWithoutPhoneError('', options),
};

/** Whom a company serves. Every write names a client by `clientId`. */
export class DeltaClientsRepository {
  private readonly clients: StaffCollections<CompanyClient>;

  constructor(
    private readonly http: Pick<StaffHttpClient, 'get' | 'post' | 'put' | 'delete'>,
    store: SqliteRowStore,
  ) {
    this.clients = new StaffCollections(http, store, '/api/admin/clients', CLIENTS);
  }

  getLocalClients(companyId: string): Promise<CompanyClient[]> {
    return this.clientsOf(companyId).readLocal();
  }

  syncClients(companyId: string): Promise<CompanyClient[]> {
    return this.clientsOf(companyId).sync();
  }

  async syncClient(companyId: string, clientId: string): Promise<CompanyClient | undefined> {
    return (await this.syncClients(companyId)).find((client) => client.clientId === clientId);
  }

  clientsSyncedAt(companyId: string): Promise<string | null> {
    return this.clientsOf(companyId).lastSyncedAt();
  }

  async updateClient(
    companyId: string,
    clientId: string,
    update: Pick<CompanyClient, 'name' | 'language'>,
  ): Promise<void> {
    await this.http.put(apiPath`/api/admin/clients/${clientId}`, update, { companyId });
  }

  /** Gives the new client's `clientId`. */
  async createClient(
    companyId: string,
    client: Pick<CompanyClient, 'name' | 'phone' | 'language'>,
  ): Promise<string> {
    const answer = await this.http.post('/api/admin/clients/walk-in', client, { companyId });
    return CreatedClientDtoSchema.parse(answer).id;
  }

  async setBlocked(
    companyId: string,
    clientId: string,
    blocked: boolean,
    reason: string | null,
  ): Promise<void> {
    const path = apiPath`/api/admin/clients/${clientId}/block`;
    await conflictAs(
      BLOCK_CONFLICTS,
      blocked ? this.http.put(path, { reason }, { companyId }) : this.http.delete(path, { companyId }),
    );
  }

  private clientsOf(companyId: string) {
    return this.clients.get(companyId, `clients:v1:${companyId}`);
  }
}
