import type { AgendaAccess } from '#/modules/agenda/access/agenda-access';
import type { CalendarListName } from '#/modules/agenda/records/calendar-schemas';
import type { CalendarLists } from '#/modules/agenda/records/types';
import type { DeltaAgendaRepository } from '#/modules/agenda/server/delta-agenda-repository';

import { NO_CALENDAR_LISTS } from './agenda-context';

export class SyncCalendarListsUseCase {
  constructor(private readonly agenda: DeltaAgendaRepository) {}

  /** Asks only for what the person may read. */
  async execute(companyId: string, readable: AgendaAccess['context']): Promise<CalendarLists> {
    const names: CalendarListName[] = [];
    if (readable.artists) names.push('employees');
    if (readable.services) names.push('services');
    if (readable.weeklyClosures) names.push('weeklyClosures', 'workOverrides');
    if (readable.hours) names.push('businessHours', 'calendarViewHoursRanges');
    if (readable.absenceTypes) names.push('holidayTypes');
    return names.length > 0 ? this.agenda.syncCalendarLists(companyId, names) : NO_CALENDAR_LISTS;
  }
}
