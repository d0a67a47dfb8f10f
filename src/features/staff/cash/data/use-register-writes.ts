import { useContainer } from '#/container/use-container';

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
  /** The day (YYYY-MM-DD) that expects this amount, when nobody counted it. */
  expectedOn: string | null;
  key: string;
}

export function useCloseRegisterDay(companyId: string) {
  const { closeRegisterDayUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ sessionId, counted, note, expectedOn, key }: RegisterClosing) =>
    closeRegisterDayUseCase.execute(companyId, sessionId, counted, note, key, expectedOn),
  );
}

export function useReopenCashRegister(companyId: string) {
  const { reopenCashRegisterUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ sessionId, key }: { sessionId: string; key: string }) =>
    reopenCashRegisterUseCase.execute(companyId, sessionId, key),
  );
}
