import { settleWrite } from '#/core/query/settle-write';
import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';

import { cleanBlockReason } from './client-texts';

export class SetClientBlockUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  async execute(companyId: string, clientId: string, blocked: boolean, reason: string | null): Promise<void> {
    const cleaned = blocked ? cleanBlockReason(reason) : null;
    await settleWrite({
      asked: ['setClientBlock', companyId, clientId, blocked, cleaned],
      send: () => this.clients.setBlocked(companyId, clientId, blocked, cleaned),
      isDone: async () => {
        const client = await this.clients.syncClient(companyId, clientId);
        return client?.isBlocked === blocked && (!blocked || client.blockReason === cleaned);
      },
    });
  }
}
