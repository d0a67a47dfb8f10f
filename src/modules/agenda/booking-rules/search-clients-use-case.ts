import type { AgendaClient } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';

const MIN_SEARCH_LENGTH = 2;

export class SearchClientsUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  async execute(companyId: string, text: string): Promise<AgendaClient[]> {
    const searched = text.trim();
    return searched.length < MIN_SEARCH_LENGTH ? [] : this.bookings.searchClients(companyId, searched);
  }
}
