import type { CompanyClient } from '#/modules/clients/records/client-schemas';
import type { DeltaClientsRepository } from '#/modules/clients/server/delta-clients-repository';
import { onlyDigits } from '#/ui/format/phone';

import { cleanClientName } from './client-texts';

export class AddClientUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  /** Gives the new client's `clientId`. */
  async execute(
    companyId: string,
    { name, phone, language }: Pick<CompanyClient, 'phone' | 'language'> & { name: string },
  ): Promise<string> {
    return this.clients.createClient(companyId, {
      name: cleanClientName(name),
      phone: onlyDigits(phone ?? '') || null,
      language,
    });
  }
}
