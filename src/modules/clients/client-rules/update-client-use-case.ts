import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';

import { cleanClientName } from './client-texts';

export class UpdateClientUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  /** A name left empty is taken away. */
  async execute(
    companyId: string,
    clientId: string,
    { name, language }: { name: string; language: string | null },
  ): Promise<void> {
    const cleaned = name.trim() ? cleanClientName(name) : null;
    await this.clients.updateClient(companyId, clientId, { name: cleaned, language });
  }
}
