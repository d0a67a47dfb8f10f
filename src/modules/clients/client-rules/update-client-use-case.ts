import { hasFields } from '#/core/has-fields';
import { settleWrite } from '#/core/query/settle-write';
import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';

import { clientChanges, type ClientEdits } from './client-texts';

export class UpdateClientUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  /** What wasn't typed stays as others have left it. */
  async execute(companyId: string, client: CompanyClient, edits: ClientEdits): Promise<void> {
    const { clientId } = client;
    const changes = clientChanges(edits);
    await settleWrite({
      asked: ['updateClient', companyId, clientId, changes],
      send: async () => {
        const newest = (await this.clients.syncClient(companyId, clientId)) ?? client;
        const { name, language } = { ...newest, ...changes };
        await this.clients.updateClient(companyId, clientId, { name, language });
      },
      isDone: async () => {
        const newest = await this.clients.syncClient(companyId, clientId);
        return newest !== undefined && hasFields(newest, changes);
      },
    });
  }
}
