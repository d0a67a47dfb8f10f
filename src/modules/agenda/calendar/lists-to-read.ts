import type { AgendaAccess } from '#/modules/agenda/access/agenda-access';
import type { CalendarListName } from '#/modules/agenda/records/calendar-schemas';

/** The company lists that a person may read. */
export function listsToRead(readable: AgendaAccess['context']): CalendarListName[] {
  const names: CalendarListName[] = [];
  if (readable.artists) names.push('employees');
  if (readable.services) names.push('services');
  if (readable.weeklyClosures) names.push('weeklyClosures', 'workOverrides');
  if (readable.hours) names.push('businessHours', 'calendarViewHoursRanges');
  if (readable.absenceTypes) names.push('holidayTypes');
  return names;
}
