import { useDayVisits } from '#/features/staff/cash/billing/use-day-visits';
import { useBillingContext } from '#/features/staff/cash/charge/use-billing-context';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { dayCollections } from '#/modules/cash';

/** What is still to be collected on a date, which is today's, as the minutes pass. `withCharges` as in `useDayVisits`. */
export function useDayCollections(access: AgendaAccess, date: string, withCharges: boolean) {
  const { nowMinutes } = useCompanyClock();
  const { visits, statusOf, ...read } = useDayVisits(access.owner, date, date, withCharges);
  const { serviceName, artistName } = useBillingContext(access);
  return {
    collections: dayCollections(visits, nowMinutes, statusOf),
    nowMinutes,
    serviceName,
    artistName,
    ...read,
  };
}
