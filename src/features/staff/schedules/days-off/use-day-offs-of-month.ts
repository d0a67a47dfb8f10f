import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, canCloseBusiness, canCreateAbsences, dayOffsOfMonth } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaDayOffs } from '#/queries/agenda/use-agenda-day-offs';
import { useDeviceDate } from '#/queries/agenda/use-device-date';
import { monthOf, monthRange } from '#/ui/format/calendar';

/** The absences of a month (YYYY-MM): of «all», of the «business», or of the artist with that id. */
export function useDayOffsOfMonth(access: AgendaAccess, month: string, who: string) {
  const { companyId } = access.owner;
  const session = useActingCompanySession();
  const today = useDeviceDate();
  const read = useAgendaDayOffs(access, monthRange(monthOf(month)));
  const types = useAgendaCalendarLists(access).data?.absenceTypes ?? [];
  return {
    read,
    dayOffs: dayOffsOfMonth(read.data ?? [], month, who, access.visible),
    typeLabel: (key: string) => types.find((type) => type.key === key)?.label ?? key,
    canCreate: canCreateAbsences(session, companyId),
    canClose: canCloseBusiness(session, companyId),
    /** Of a new entry. */
    firstDate: today.startsWith(month) ? today : `${month}-01`,
  };
}
