import { act, renderHook } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { SyncEngine } from '#/core/sync/sync-engine';
import {
  buildChargeRows,
  type ChargeRequest,
  type ChargeStatus,
  type NotCompleted,
  VisitChangedError,
} from '#/modules/cash';
import { agendaBooking } from '#/testing/agenda-booking';
import type { RegisterDay } from '#/modules/finance';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useVisitCharge } from './use-visit-charge';

let mockIsFocused = true;
jest.mock('expo-router', () => ({ useNavigation: () => ({ isFocused: () => mockIsFocused }) }));

const bookings = [agendaBooking('cut', '10:00-11:00'), agendaBooking('color', '11:00-12:00')];
const none: ChargeStatus = {
  transactionId: null,
  totalCharged: 0,
  totalPaid: 0,
  remainingBalance: 0,
  chargedBookingIds: [],
};
const paid: ChargeStatus = {
  transactionId: 'charge',
  totalCharged: 60,
  totalPaid: 60,
  remainingBalance: 0,
  chargedBookingIds: ['cut', 'color'],
};
const rows = buildChargeRows({
  bookings,
  services: [],
  artistServices: () => [],
  artistName: () => 'Ana',
  chargedBookingIds: new Set(),
});
const chargedRows = rows.map((row) => ({ ...row, alreadyCharged: true }));
const request: ChargeRequest = {
  bookingGroupId: 'visit',
  date: '2026-03-02',
  clientId: 'client',
  clientName: 'Client',
  rows,
  notes: new Map(),
  payments: [{ method: 'cash', amount: 60 }],
};

type Charge = (
  companyId: string,
  request: ChargeRequest,
) => Promise<{ result: never; notCompleted: NotCompleted[] }>;

const syncEngine = new SyncEngine({ debounceMs: 0 });
let register: RegisterDay;
beforeEach(() => {
  register = { isOpen: false, isClosed: true, sessionId: 's', openingAmount: 0, currentExpectedAmount: 0 };
});

function chargeWith(execute: Charge) {
  const completeBookingsUseCase = { execute: jest.fn(async () => []) };
  const cancelChargeUseCase = { execute: jest.fn(async () => undefined) };
  const { wrapper } = withContainer({
    chargeVisitUseCase: { execute },
    completeBookingsUseCase,
    cancelChargeUseCase,
    getRegisterDayUseCase: { execute: async () => ({ day: register, entries: [] }) },
    syncEngine,
  });
  interface Props {
    status: ChargeStatus;
    messageIds?: string[];
    agenda?: typeof bookings;
  }
  const { result, rerender } = renderHook(
    ({ status, messageIds = ['m'], agenda = bookings }: Props) =>
      useVisitCharge('salon', { group: 'visit', bookings: agenda, status }, messageIds),
    { wrapper, initialProps: { status: none } },
  );
  const [complete, cancel] = [completeBookingsUseCase.execute, cancelChargeUseCase.execute];
  return { result, rerender, complete, cancel };
}

test('a charge whose answer never came counts once the ledger holds it; the bookings are still to complete', async () => {
  const { result, rerender, complete } = chargeWith(() => Promise.reject(new UnknownOutcomeError()));
  await act(() => result.current.charge(request, 'key'));
  expect(result.current).toMatchObject({ failure: expect.any(UnknownOutcomeError), notCompleted: null });

  rerender({ status: paid });
  expect(result.current).toMatchObject({ failure: null, notCompleted: chargedRows });
  await act(() => result.current.complete());
  expect(complete).toHaveBeenCalledWith('salon', chargedRows);
  expect(result.current.notCompleted).toEqual([]);
});

test('a charge in doubt counts once the ledger holds it, also when another try was not even sent', async () => {
  const ends = [new UnknownOutcomeError(), new VisitChangedError()];
  const { result, rerender } = chargeWith(() => Promise.reject(ends.shift()));
  await act(() => result.current.charge(request, 'key'));
  const corrected = rows.map((row) => ({ ...row, chargedAmount: 20 }));
  await act(() => result.current.charge({ ...request, rows: corrected }, 'key'));
  expect(result.current).toMatchObject({ failure: expect.any(VisitChangedError), notCompleted: null });
  rerender({ status: paid });
  expect(result.current).toMatchObject({ failure: null, notCompleted: chargedRows });
});

test('whoever charges a visit that a colleague has just charged hears that theirs was refused', async () => {
  const refusal = new HttpError(409, 'OVERPAYMENT', '');
  const { result, rerender } = chargeWith(() => Promise.reject(refusal));
  await act(() => result.current.charge(request, 'key'));
  rerender({ status: paid });
  expect(result.current).toMatchObject({ failure: refusal, notCompleted: null });
  act(() => result.current.hideRefusal());
  expect(result.current).toMatchObject({ failure: null, notCompleted: null });
});

test('that a day is closed is told until it is open again, and that a charge may be booked for good', async () => {
  const refusal = new HttpError(409, 'CASH_REGISTER_DAY_CLOSED', '');
  const ends = [refusal, new UnknownOutcomeError('', { cause: refusal })];
  const { result, cancel } = chargeWith(() => Promise.reject(ends.shift()));
  const readRegister = async () => {
    syncEngine.notify({ collection: 'ledger', modifiedAt: '2026-03-02T10:00:00Z' });
    await act(() => syncEngine.flush());
    // What was read is shown a moment later.
    await act(() => new Promise((done) => setTimeout(done)));
  };
  await act(() => result.current.charge(request, 'key'));
  cancel.mockRejectedValueOnce(refusal);
  await act(() => result.current.cancel('2026-03-03', 'key'));
  await readRegister();
  expect(result.current).toMatchObject({ failure: refusal, cancelFailure: refusal });
  register = { ...register, isOpen: true, isClosed: false };
  await readRegister();
  expect(result.current).toMatchObject({ failure: null, cancelFailure: undefined });

  await act(() => result.current.charge(request, 'key'));
  act(() => result.current.hideRefusal());
  await readRegister();
  expect(result.current.failure).toBeInstanceOf(UnknownOutcomeError);
});

test('a booking that was completed is not completed again, however late the agenda tells of it', async () => {
  const { result, rerender } = chargeWith(async () => ({
    result: paid as never,
    notCompleted: [{ bookingId: 'color', isRefused: true }],
  }));
  const atAnotherPrice = rows.map((row) => ({ ...row, chargedAmount: 25 }));
  await act(() => result.current.charge({ ...request, rows: atAnotherPrice }, 'key'));
  rerender({ status: paid });
  expect(result.current.bookings).toMatchObject([
    { status: 'completed', finalPrice: 25 },
    // It is still to be completed, with what was charged for it.
    { status: 'scheduled', finalPrice: 25 },
  ]);
  expect(result.current).toMatchObject({
    notCompleted: [{ bookingId: 'color', chargedAmount: 25 }],
    isLeftToOthers: true,
  });
});

test('once a charge is taken back, the visit is charged as the agenda tells it', async () => {
  const { result, rerender } = chargeWith(async () => ({ result: paid as never, notCompleted: [] }));
  await act(() => result.current.charge(request, 'key'));
  const completed = bookings.map((booking) => ({ ...booking, status: 'completed' as const }));
  rerender({ status: paid, agenda: completed });
  await act(() => result.current.cancel('2026-03-02', 'key'));
  // Somebody goes back to before the visit, and changes its price.
  const agenda = bookings.map((booking) => ({ ...booking, price: 70 }));
  rerender({ status: none, agenda });
  expect(result.current.bookings).toEqual(agenda);
});

test('what is tried again keeps its note, and sends a message neither twice nor once it is no longer chosen', async () => {
  const sent: unknown[] = [];
  let isOpen = true;
  const { result, rerender, complete } = chargeWith(async (_companyId, { rows }) => {
    if (!isOpen) throw new HttpError(409, 'CASH_REGISTER_CLOSED', '');
    sent.push(rows.map(({ messageIds }) => messageIds));
    return { result: paid as never, notCompleted: [{ bookingId: 'color', isRefused: false }] };
  });
  const charge = (...messageIds: string[][]) => {
    // The form forgets what was typed for a booking once that is charged.
    const description = sent.length === 0 ? 'typed' : '';
    const withMessages = rows.map((row, index) => ({ ...row, description, messageIds: messageIds[index] }));
    const key = `key ${sent.length}`;
    return act(() => result.current.charge({ ...request, rows: withMessages, payments: [] }, key));
  };
  await charge(['m'], ['n']);
  rerender({ status: paid, messageIds: ['m', 'n'] });
  isOpen = false;
  await charge([], ['m', 'n']);
  const failure = { code: 'CASH_REGISTER_CLOSED' };
  expect(result.current).toMatchObject({ failure, notCompleted: [{ bookingId: 'color' }] });
  isOpen = true;
  // The first has brought it, so that it seems to be left to the second.
  await charge([], ['m', 'n']);
  expect(sent).toEqual([
    [['m'], []],
    [[], ['n']],
  ]);
  rerender({ status: paid, messageIds: ['m'] });
  await act(() => result.current.complete());
  const kept = { description: 'typed', messageIds: [] };
  expect(complete).toHaveBeenCalledWith('salon', [expect.objectContaining(kept)]);

  isOpen = false;
  await charge([], []);
  // Nothing says any more that it was charged.
  expect(result.current).toMatchObject({ failure, notCompleted: null });
});

test('a booking that was charged before the app was closed costs what the ledger says', () => {
  const { result, rerender } = chargeWith(() => Promise.reject(new Error()));
  rerender({ status: { ...paid, totalCharged: 45, chargedBookingIds: ['cut'] } });
  expect(result.current.bookings).toMatchObject([{ finalPrice: 45 }, { finalPrice: null }]);
});

test('whoever has gone on while the ledger refuses a charge is told', async () => {
  const { result } = chargeWith(() => Promise.reject(new HttpError(409, 'CASH_REGISTER_CLOSED', '')));
  await act(() => result.current.charge(request, 'key'));
  expect(useAlertQueue.getState()).toEqual([]);
  mockIsFocused = false;
  await act(() => result.current.charge(request, 'key'));
  expect(useAlertQueue.getState()).toMatchObject([{ message: 'Client' }]);
});
