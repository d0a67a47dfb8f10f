import { useMemo } from 'react';

import { chargedBookingIdsOf, chargeLocked } from '#/modules/cash';
import { useCanCharge } from '#/queries/charge-statuses/use-can-charge';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';

/** Of the month of a date (YYYY-MM-DD), without what was free; none for those who may charge nobody. */
export function useChargedBookingIds(companyId: string, date: string): ReadonlySet<string> {
  const { data } = useChargeStatuses(companyId, date.slice(0, 7), useCanCharge(companyId));
  // Each booking of a day is drawn anew with another set.
  return useMemo(() => chargedBookingIdsOf([...(data?.values() ?? [])].filter(chargeLocked)), [data]);
}
