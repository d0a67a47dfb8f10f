import { ClientNameRequiredError } from '#/modules/agenda/errors';
import type { AgendaClient } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';
import { phoneOrNull } from '#/ui/format/phone';

export class CreateClientUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  async execute(companyId: string, name: string, phone: string): Promise<AgendaClient> {
    if (!name.trim()) throw new ClientNameRequiredError();
    return this.bookings.createClient(companyId, name.trim(), phoneOrNull(phone));
  }
}
