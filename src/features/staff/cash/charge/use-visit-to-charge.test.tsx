import { renderHook, waitFor } from '@testing-library/react-native';

import type { AgendaAccess } from '#/modules/agenda';
import type { ChargeStatus } from '#/modules/cash';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { useVisitToCharge } from './use-visit-to-charge';

const TODAY = '2026-03-02';
const YESTERDAY = '2026-03-01';
const TOMORROW = '2026-03-03';
const access = {
  owner: { companyId: 'salon', scope: 'company' },
  visible: null,
  show: new Set(),
  context: {},
} as unknown as AgendaAccess;
const offline = () => Promise.reject(new Error('offline'));

const status = (...chargedBookingIds: string[]): ChargeStatus => ({
  transactionId: null,
  totalCharged: 0,
  totalPaid: 0,
  remainingBalance: 0,
  chargedBookingIds,
});

function open({ date = TODAY, cashToday = false, register = offline, isOffline = false, charge = status() }) {
  const bookings = [agendaBooking('visit', '10:00-11:00', { date })];
  const { wrapper } = withContainer({
    // Closures that can't be read say nothing of the artists' terms.
    ...agendaReads({ bookings, lists: { unread: ['weeklyClosures'] }, isOffline }),
    getChargeStatusUseCase: { execute: async () => charge },
    getRegisterDayUseCase: { execute: register as () => Promise<never> },
  });
  const address = { access, date, today: TODAY, cashToday };
  return (group: string) => renderHook(() => useVisitToCharge({ ...address, group }), { wrapper }).result;
}

const registerThat =
  (isOpen: boolean, isClosed = !isOpen) =>
  async () =>
    ({ day: { isOpen, isClosed } }) as never;

test.each([
  ['an earlier day that is open', YESTERDAY, true, registerThat(true), YESTERDAY],
  ['an earlier day that is closed', YESTERDAY, false, registerThat(false), TODAY],
  ['an earlier day that is closed and says open', YESTERDAY, false, registerThat(true, true), TODAY],
  ['an earlier day of which nothing is known', YESTERDAY, true, offline, TODAY],
  ['today', TODAY, false, offline, TODAY],
  ['a later day', TOMORROW, true, offline, TODAY],
])('the money of %s', async (_day, date, cashToday, register, cashDay) => {
  const result = open({ date, cashToday, register })('visit');
  await waitFor(() => expect(result.current.isPending).toBe(false));
  expect(result.current).toMatchObject({ cashDay, visit: { group: 'visit' }, knowsTerms: true });
});

test.each([false, true])('a visit that isn’t there, or can’t be read: offline %s', async (isOffline) => {
  const result = open({ isOffline })('another');
  await waitFor(() => expect(result.current.isPending).toBe(false), { timeout: 4000 });
  expect(result.current).toMatchObject({ visit: null, isFailed: isOffline });
});

test.each([
  ['is not charged at the price that the device has stored', status(), null],
  ['can be paid for once it is charged', status('visit'), { group: 'visit' }],
])('a visit of a day that can’t be read again %s', async (_case, charge, visit) => {
  const result = open({ isOffline: true, charge })('visit');
  await waitFor(() => expect(result.current.isPending).toBe(false), { timeout: 4000 });
  expect(result.current).toMatchObject({ visit, knowsTerms: false });
});
