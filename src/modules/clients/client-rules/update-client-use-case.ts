import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';

import { clientChanges, type ClientEdits } from './client-texts';

export class UpdateClientUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  /** What wasn't typed stays as others have left it. */
  async execute(companyId: string, client: CompanyClient, edits: ClientEdits): Promise<void> {
    const { clientId } = client;
    const changes = clientChanges(edits);
    const clients = await this.clients.syncClients(companyId);
    const newest = clients.find((other) => other.clientId === clientId) ?? client;
    const { name, language } = { ...newest, ...changes };
    await this.clients.updateClient(companyId, clientId, { name, language });
  }
}
