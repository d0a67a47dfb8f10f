import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';

import { cleanBlockReason } from './client-texts';

export class SetClientBlockUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  async execute(companyId: string, clientId: string, blocked: boolean, reason: string | null): Promise<void> {
    const cleaned = blocked ? cleanBlockReason(reason) : null;
    await this.clients.setBlocked(companyId, clientId, blocked, cleaned);
  }
}
