import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { cashKey } from '#/queries/charge-statuses/cash-key';

/** The messages that may go out to a client who is charged for these services. */
export function useChargeMessages(companyId: string, serviceIds: readonly string[]) {
  const { getChargeMessagesUseCase } = useContainer();
  const ids = [...new Set(serviceIds)].sort();
  return useQuery({
    queryKey: [...cashKey(companyId), 'charge-messages', ids.join()],
    queryFn: () => getChargeMessagesUseCase.execute(companyId, ids),
    // Until those are known that a service adds or takes away.
    placeholderData: keepPreviousData,
    meta: { persist: false },
  });
}
