import type { AgendaAccess } from '#/modules/agenda/access/agenda-access';
import type { CalendarLists } from '#/modules/agenda/records/types';
import type { DeltaAgendaRepository } from '#/modules/agenda/server/delta-agenda-repository';

import { NO_CALENDAR_LISTS } from './agenda-context';
import { listsToRead } from './lists-to-read';

export class SyncCalendarListsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  /** Asks only for what the person may read. */
  async execute(companyId: string, readable: AgendaAccess['context']): Promise<CalendarLists> {
    const names = listsToRead(readable);
    return names.length > 0 ? this.agenda.syncCalendarLists(companyId, names) : NO_CALENDAR_LISTS;
  }
}
