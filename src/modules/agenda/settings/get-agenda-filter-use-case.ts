import type { CompanySession } from '#/modules/accounts';
import { type AgendaFilter, defaultFilter, sanitizeFilter } from '#/modules/agenda/access/agenda-filter';
import type { EmployeeSet } from '#/modules/agenda/employee-set';
import type { AgendaOwner } from '#/modules/agenda/records/agenda-windows';

import type { LocalAgendaFilterStorage } from './local-agenda-filter-storage';

export class GetAgendaFilterUseCase {
  constructor(private readonly filters: LocalAgendaFilterStorage) {}

  async execute(
    companyId: string,
    scope: AgendaOwner['scope'],
    session: CompanySession | null,
    visible: EmployeeSet,
  ): Promise<AgendaFilter> {
    const stored = await this.filters.get(companyId).catch(() => null);
    return sanitizeFilter(stored ?? defaultFilter(scope, session), visible, scope);
  }
}
