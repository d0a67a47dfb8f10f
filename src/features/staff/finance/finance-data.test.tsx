import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SyncEngine } from '#/core/sync/sync-engine';
import { useAccountsStore } from '#/modules/accounts';
import { NO_BUSINESS_FINANCE } from '#/modules/finance';
import { useBusinessFinance } from '#/queries/finance/use-business-finance';
import { useMyFinance } from '#/queries/finance/use-my-finance';
import { withContainer } from '#/testing/with-container';

import { useSetEarningsGoal } from './use-set-earnings-goal';

const TODAY = '2026-03-02';
const syncEngine = new SyncEngine({ debounceMs: 0 });
const gives = <Data,>(data: Data) => ({ execute: jest.fn(async () => data) });

test('a company’s figures follow the ledger, with the balances as long as it keeps them', async () => {
  const syncBusinessFinanceUseCase = gives(NO_BUSINESS_FINANCE);
  const { wrapper } = withContainer({
    getLocalBusinessFinanceUseCase: gives(null),
    syncBusinessFinanceUseCase,
    syncEngine,
  });
  const { result } = renderHook(() => useBusinessFinance('salon', TODAY, true), { wrapper });
  await waitFor(() => expect(result.current.data).toEqual(NO_BUSINESS_FINANCE));
  syncEngine.notify({ collection: 'ledger', modifiedAt: '2026-03-02T10:00:00Z' });
  await act(() => syncEngine.flush());
  expect(syncBusinessFinanceUseCase.execute).toHaveBeenCalledTimes(2);

  const session = {
    companyId: 'salon',
    permissions: [],
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: null,
    disabledModules: ['payments'],
  };
  act(() => useAccountsStore.setState({ companySession: session }));
  await waitFor(() =>
    expect(syncBusinessFinanceUseCase.execute).toHaveBeenLastCalledWith('salon', TODAY, false),
  );
});

test('only artists have earnings of their own, and a goal; once it is set they are read again', async () => {
  const partlyOld = { earnings: null, goal: null, activity: null, isPartlyOld: true };
  const syncMyFinanceUseCase = gives(partlyOld);
  const { wrapper } = withContainer({
    getLocalMyFinanceUseCase: gives(null),
    syncMyFinanceUseCase,
    setEarningsGoalUseCase: gives(500),
    syncEngine,
  });
  const { result, rerender } = renderHook(
    ({ id }: { id: string | null }) => ({
      finance: useMyFinance('salon', id, TODAY, true),
      goal: useSetEarningsGoal('salon', 'ana'),
    }),
    { wrapper, initialProps: { id: null } },
  );
  syncEngine.notify();
  await act(() => syncEngine.flush());
  expect(syncMyFinanceUseCase.execute).not.toHaveBeenCalled();
  rerender({ id: 'ana' });
  await waitFor(() => expect(result.current.finance).toMatchObject({ data: partlyOld, isSyncFailed: true }));
  await act(() => result.current.goal.mutateAsync(500));
  expect(syncMyFinanceUseCase.execute).toHaveBeenCalledTimes(2);
});
