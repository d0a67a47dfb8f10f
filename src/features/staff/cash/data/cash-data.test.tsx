import { useQueries, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { countServerChange } from '#/core/server-changes';
import { SyncEngine } from '#/core/sync/sync-engine';
import { useChargedBookingIds } from '#/features/staff/agenda/data/use-charged-booking-ids';
import { Permission, useAccountsStore } from '#/modules/accounts';
import type { CashGateStep, ChargeStatusEntry } from '#/modules/cash';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';
import { withContainer } from '#/testing/with-container';

import { useCashGate } from './use-cash-gate';
import { useCancelCharge } from './use-charge-writes';
import { useIdempotencyKey } from './use-idempotency-key';
import { useCancelCashMovement } from './use-ledger-writes';
import { useRegisterDay } from './use-register-day';
import { useOpenCashRegister } from './use-register-writes';

const TODAY = '2026-03-02';
const syncEngine = new SyncEngine({ debounceMs: 0 });
const gives = <Data,>(data: Data) => ({ execute: jest.fn(async () => data) });
const aMoment = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const refused = new HttpError(409, 'PRIOR_DAY_OPEN', '');

describe('the gate', () => {
  const open: CashGateStep = { kind: 'open-today' };
  const gateWith = (storedOn: string, check: () => Promise<CashGateStep>) => {
    const checkCashGateUseCase = { execute: jest.fn(check) };
    const container = withContainer({
      getLocalCashGateUseCase: gives({ date: storedOn, step: open }),
      checkCashGateUseCase,
      openCashRegisterUseCase: gives(undefined),
      syncEngine,
    });
    const { result } = renderHook(
      () => ({
        gate: useCashGate('salon', TODAY, true),
        register: useOpenCashRegister('salon'),
        figures: useQuery({ queryKey: ['finance', 'salon', 'figures'], queryFn: figures }),
      }),
      container,
    );
    return { result, check: checkCashGateUseCase.execute };
  };
  const figures = jest.fn(async () => 1);
  beforeEach(() => figures.mockClear());

  test.each([
    [TODAY, open],
    ['2026-03-01', null],
  ])(
    'what was found earlier counts on the same day, once nothing newer can be found: %s',
    async (day, step) => {
      let fail = () => {};
      const { result } = gateWith(day, () => new Promise((_, reject) => (fail = () => reject(refused))));
      await aMoment();
      expect(result.current.gate).toMatchObject({ step: null, checking: true });
      fail();
      await waitFor(() => expect(result.current.gate).toMatchObject({ step, checking: false }));
    },
  );

  test('is checked again until it is known, and after each write of money', async () => {
    jest.useFakeTimers();
    let answer: () => Promise<CashGateStep> = () => Promise.reject(refused);
    const { result, check } = gateWith('2026-03-01', () => answer());
    await act(() => jest.advanceTimersByTimeAsync(9_999));
    expect(check).toHaveBeenCalledTimes(2);
    answer = async () => open;
    void result.current.gate.recheck();
    await act(() => jest.advanceTimersByTimeAsync(1));
    expect(result.current.gate.step).toEqual(open);
    expect(figures).toHaveBeenCalledTimes(1);

    answer = async () => {
      // It opens the day by itself.
      countServerChange();
      return { kind: 'clear' };
    };
    void result.current.register.mutateAsync({ date: TODAY, amount: 0, key: 'key' });
    await act(() => jest.advanceTimersByTimeAsync(10));
    expect(result.current.gate.step).toEqual({ kind: 'clear' });
    expect(figures.mock.calls.length).toBeGreaterThan(1);
    jest.useRealTimers();
  });
});

test.each([
  ['done', async () => {}],
  ['refused', () => Promise.reject(refused)],
])('a charge that is cancelled and %s has all be read again that hangs on it', async (_end, execute) => {
  const reads = [
    ['cash', 'salon'],
    ['finance', 'salon'],
    ['agenda', 'salon'],
    ['clients', 'salon', 'pending'],
    ['clients', 'salon', 'list'],
    ['cash', 'nails'],
  ].map((queryKey) => ({ queryKey, queryFn: jest.fn(async () => 1) }));
  const { result } = renderHook(
    () => ({ shown: useQueries({ queries: reads }), cancelling: useCancelCharge('salon') }),
    withContainer({ cancelChargeUseCase: { execute } }),
  );
  await waitFor(() => expect(result.current.shown.every(({ isSuccess }) => isSuccess)).toBe(true));
  const visit = { bookingGroupId: 'visit', today: TODAY, key: 'key' };
  await act(() => result.current.cancelling.mutateAsync(visit).catch(() => {}));
  await waitFor(() =>
    expect(reads.map(({ queryFn }) => queryFn.mock.calls.length)).toEqual([2, 2, 2, 2, 1, 1]),
  );
});

test('each form has a key of its own, which stays until it is renewed', () => {
  const { result, rerender } = renderHook(() => [useIdempotencyKey(), useIdempotencyKey()] as const);
  const [[first], [second]] = result.current;
  expect(first).not.toBe(second);
  rerender({});
  expect(result.current[0][0]).toBe(first);
  act(() => result.current[0][1]());
  expect(result.current[0][0]).not.toBe(first);
  expect(result.current[1][0]).toBe(second);
});

test('each movement is cancelled under a key of its own, which its tries share until one succeeds', async () => {
  const sent: Record<string, string[]> = { a: [], b: [] };
  let isRefused = true;
  const { result } = renderHook(
    () => useCancelCashMovement('salon'),
    withContainer({
      cancelCashMovementUseCase: {
        execute: async (_companyId, _kind, transactionId, _today, key) => {
          sent[transactionId]!.push(key);
          if (isRefused) throw refused;
        },
      },
    }),
  );
  const cancel = (transactionId: string) =>
    result.current.mutateAsync({ kind: 'expense', transactionId, today: TODAY }).catch(() => {});
  await act(() => Promise.all([cancel('a'), cancel('b')]));
  isRefused = false;
  await act(() => cancel('a'));
  await act(() => cancel('a'));
  const [first, second, third] = sent.a!;
  expect(second).toBe(first);
  expect(new Set([first, third, ...sent.b!]).size).toBe(3);
});

test('a day of the register is asked for by each screen, and at each notice; without a date it isn’t', async () => {
  const getRegisterDayUseCase = gives({ day: {} as never, entries: [] });
  const { wrapper } = withContainer({ getRegisterDayUseCase, syncEngine });
  const open = (date: string) => renderHook(() => useRegisterDay('salon', date, null), { wrapper });
  open('').unmount();
  expect(getRegisterDayUseCase.execute).not.toHaveBeenCalled();

  const first = open(TODAY);
  await waitFor(() => expect(first.result.current.data).toBeDefined());
  syncEngine.notify({ collection: 'ledger', modifiedAt: '2026-03-02T10:00:00Z' });
  await act(() => syncEngine.flush());
  expect(getRegisterDayUseCase.execute).toHaveBeenCalledTimes(2);
  first.unmount();
  await aMoment();
  // Somebody may have paid meanwhile.
  expect(open(TODAY).result.current.data).toBeUndefined();
});

test('the charges of a month are one map until they change, and none before they are known', async () => {
  const status: ChargeStatusEntry = {
    bookingGroupId: 'visit',
    transactionId: 't',
    totalCharged: 50,
    totalPaid: 50,
    remainingBalance: 0,
    chargedBookingIds: ['a'],
  };
  const free = { ...status, bookingGroupId: 'gift', totalCharged: 0, totalPaid: 0, chargedBookingIds: ['b'] };
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: {
      companyId: 'salon',
      fullService: true,
      employeeId: null,
      squadEmployeeIds: [],
      timeZone: null,
      permissions: [Permission.BookingsRead, Permission.LedgerBillingManage],
      disabledModules: [],
    },
  });
  const sync = jest.fn(async () => [{ ...status }, { ...free }]);
  const { wrapper } = withContainer({
    getLocalChargeStatusesUseCase: gives(null),
    syncChargeStatusesUseCase: { execute: sync },
    cancelChargeUseCase: gives(undefined),
    syncEngine,
  });
  const { result } = renderHook(() => useChargeStatuses('salon', '2026-03'), { wrapper });
  expect(result.current.data).toBeNull();
  await waitFor(() => expect(result.current.data?.get('visit')).toEqual(status));
  const known = result.current.data;
  await act(() => result.current.refetch());
  expect(result.current.data).toBe(known);

  // In the agenda, what was free has no mark of payment.
  const marks = renderHook(() => useChargedBookingIds('salon', TODAY), { wrapper });
  expect(marks.result.current).toEqual(new Set(['a']));

  // What was taken back doesn't wait for the month.
  sync.mockReturnValue(new Promise(() => {}));
  const cancelling = renderHook(() => useCancelCharge('salon'), { wrapper });
  const visit = { bookingGroupId: 'visit', today: TODAY, key: 'key' };
  await act(() => cancelling.result.current.mutateAsync(visit));
  await waitFor(() => expect(marks.result.current).toEqual(new Set()));
});
