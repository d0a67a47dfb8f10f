import { useScheduleLists } from '#/features/staff/schedules/use-schedule-lists';
import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, canCreateWeeklyClosures, closuresByWeekday, hasEmployee } from '#/modules/agenda';

/** The closures of each weekday: the whole business's, and those of the artists whom one sees. */
export function useWeeklyClosures(access: AgendaAccess) {
  const session = useActingCompanySession();
  const read = useScheduleLists(access, 'weeklyClosures');
  const closures = (read.data?.weeklyClosures ?? []).filter(
    ({ employeeId }) => employeeId === null || hasEmployee(access.visible, employeeId),
  );
  return {
    read,
    days: closuresByWeekday(closures),
    canCreate: canCreateWeeklyClosures(session, access.owner.companyId),
  };
}
