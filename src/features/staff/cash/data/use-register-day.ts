import { useContainer } from '#/container/use-container';
import { cashKey } from '#/queries/charge-statuses/cash-key';

import { useLedgerQuery } from './use-ledger-query';

/** A day of the register, with what moved in a session. Reads nothing without a date. */
export function useRegisterDay(companyId: string, date: string, sessionId: string | null) {
  const { getRegisterDayUseCase } = useContainer();
  return useLedgerQuery(
    [...cashKey(companyId), 'register-day', date, sessionId],
    () => getRegisterDayUseCase.execute(companyId, date, sessionId),
    date !== '',
  );
}
