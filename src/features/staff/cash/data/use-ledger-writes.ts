import { useContainer } from '#/container/use-container';
import type { CashMovementInput, EmployeeMovementInput, RecurringSave } from '#/modules/cash';
import type { FormFile } from '#/platform/form-file';

import { cancelOnce } from './cancel-once';
import { useMoneyWrite } from './use-money-write';

/** Gives the id of the new transaction. */
export function useAddCashMovement(companyId: string) {
  const { addCashMovementUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ input, key }: { input: CashMovementInput; key: string }) =>
    addCashMovementUseCase.execute(companyId, input, key),
  );
}

interface Cancellation {
  transactionId: string;
  /** The day on which it is taken back (YYYY-MM-DD). */
  today: string;
}

export function useCancelCashMovement(companyId: string) {
  const { cancelCashMovementUseCase } = useContainer();
  return useMoneyWrite(
    companyId,
    ({ kind, transactionId, today }: Cancellation & { kind: CashMovementInput['kind'] }) =>
      cancelOnce(transactionId, (key) =>
        cancelCashMovementUseCase.execute(companyId, kind, transactionId, today, key),
      ),
  );
}

/** Without an id, it becomes a new one. */
export function useSaveRecurring(companyId: string) {
  const { saveRecurringUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ key, ...save }: RecurringSave & { key: string }) =>
    saveRecurringUseCase.execute(companyId, save, key),
  );
}

interface EmployeeMovement {
  input: EmployeeMovementInput;
  /** A photo of the proof. */
  attachment: FormFile | null;
  key: string;
  /** The balance that gave the amount; null when somebody typed it. */
  proposedFrom: number | null;
}

export function useRegisterEmployeeMovement(companyId: string) {
  const { registerEmployeeMovementUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ input, attachment, key, proposedFrom }: EmployeeMovement) =>
    registerEmployeeMovementUseCase.execute(companyId, input, attachment, key, proposedFrom),
  );
}

export function useCancelEmployeeMovement(companyId: string) {
  const { cancelEmployeeMovementUseCase } = useContainer();
  return useMoneyWrite(companyId, ({ transactionId, today }: Cancellation) =>
    cancelOnce(transactionId, (key) =>
      cancelEmployeeMovementUseCase.execute(companyId, transactionId, today, key),
    ),
  );
}
