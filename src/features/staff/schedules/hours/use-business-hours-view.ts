import { useScheduleLists } from '#/features/staff/schedules/use-schedule-lists';
import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, canEditBusinessHours, sortedHoursRanges } from '#/modules/agenda';

/** When the company is open, and what of that may be changed. */
export function useBusinessHoursView(access: AgendaAccess) {
  const session = useActingCompanySession();
  const { data, isPending, isError, isSyncFailed, isSyncSettled, refetch } = useScheduleLists(
    access,
    'businessHours',
    'hoursRanges',
  );
  return {
    hours: data?.businessHours ?? null,
    ranges: sortedHoursRanges(data?.hoursRanges ?? []),
    isPending,
    isError,
    isOffline: isSyncFailed,
    /** What is missing here, the company doesn't have by now. */
    isComplete: isSyncSettled && !isSyncFailed,
    refetch,
    canEdit: canEditBusinessHours(session, access.owner.companyId),
  };
}
