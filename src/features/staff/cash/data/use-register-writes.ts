import { useContainer } from '#/container/use-container';
import type { ExpectedCash } from '#/modules/cash';

import { useMoneyWrite } from './use-money-write';

export function useOpenCashRegister(companyId: string) {
  const { openCashRegisterUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ date, amount, key }: { date: string; amount: number; key: string }) =>
    openCashRegisterUseCase.execute(companyId, date, amount, key),
  );
}

interface RegisterClosing {
  sessionId: string;
  counted: number;
  /** Why it isn't the expected amount. */
  note: string | null;
  /** Null when that can't be read. */
  expected: ExpectedCash | null;
  key: string;
}

export function useCloseRegisterDay(companyId: string) {
  const { closeRegisterDayUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ sessionId, counted, note, expected, key }: RegisterClosing) =>
    closeRegisterDayUseCase.execute(companyId, sessionId, counted, note, key, expected),
  );
}

export function useReopenCashRegister(companyId: string) {
  const { reopenCashRegisterUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ sessionId, key }: { sessionId: string; key: string }) =>
    reopenCashRegisterUseCase.execute(companyId, sessionId, key),
  );
}
