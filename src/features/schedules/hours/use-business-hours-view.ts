import { useAgendaCalendarLists } from '#/features/agenda/data/use-agenda-calendar-lists';
import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, canEditBusinessHours, sortedHoursRanges } from '#/modules/agenda';

/** When the company is open, and what of that may be changed. */
export function useBusinessHoursView(access: AgendaAccess) {
  const session = useActingCompanySession();
  const { data, isSyncFailed, isSyncSettled, refetch } = useAgendaCalendarLists(access);
  const hours = data?.businessHours ?? null;
  const isComplete = isSyncSettled && !isSyncFailed;
  return {
    hours,
    ranges: sortedHoursRanges(data?.hoursRanges ?? []),
    /** What is missing here, the company doesn't have. Stored lists alone can't tell: they may be others than these. */
    isComplete,
    isPending: !hours && !isComplete && !isSyncFailed,
    isError: !hours && isSyncFailed,
    isOffline: isSyncFailed,
    refetch,
    canEdit: canEditBusinessHours(session, access.owner.companyId),
  };
}
