/*
 * Runs the offer form against a day with one booking, one offer pending for somebody else and one
 * made to the entry itself. It reads the blocked starts off the bar as text, then lets the clock
 * overtake a chosen start and switches artists.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { AgendaAccess, BusinessHours } from '#/modules/agenda';
import type { StaffWaitlistEntry, StaffWaitlistOffer } from '#/modules/clients';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';
import { toMinutes, toTime } from '#/ui/format/times';

import { useOfferForm } from './use-offer-form';

const ACCESS = { owner: { companyId: 'salon', scope: 'company' }, context: {} } as AgendaAccess;
const ARTISTS = ['ana', 'bea'].map((id) => ({ id, name: id, durationMinutes: 60 }));
/**
 * Begins the day before the faked today, so the form has to move the date up to 2 March.
 */
const waits = { id: 'w', employeeId: 'ana', fromDate: '2026-03-01', offers: [] as StaffWaitlistOffer[] };
const offered = {
  employeeId: 'ana',
  date: '2026-03-02',
  startTime: '14:00',
  endTime: '15:00',
  outcome: 'pending',
} as StaffWaitlistOffer;

// Months count from 0 in Date, so this is 2 March, 10:00.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 2, 10) }));
afterEach(() => jest.useRealTimers());

test('a time is free while nobody has or was offered it, the business is open and it isn’t over', async () => {
  const ownOffer = { ...offered, startTime: '16:00', endTime: '16:45' };
  const waitlist = [
    { ...waits, offers: [ownOffer] },
    { ...waits, id: 'other', offers: [offered] },
  ] as StaffWaitlistEntry[];
  const { wrapper } = withContainer({
    ...agendaReads({
      bookings: [agendaBooking('b', '11:00-12:00')],
      lists: { businessHours: { startTime: '09:00', endTime: '17:30' } as BusinessHours },
    }),
    getLocalStaffWaitlistUseCase: { execute: async () => waitlist },
    syncStaffWaitlistUseCase: { execute: async () => waitlist },
  });
  const { result } = renderHook(() => useOfferForm(ACCESS, waitlist[0]!, ARTISTS), { wrapper });
  const taken = () =>
    result.current.bar?.blocked.map(({ from, to }) => `${toTime(from)}-${toTime(to)}`).join(' ');
  // These are starts, not busy times. An hour from 10:15 would run into the 11:00 booking, while
  // one from 10:00 just fits; 16:45 would end after closing at 17:30. The entry's own offer at
  // 16:00 blocks nothing.
  await waitFor(() => expect(taken()).toBe('09:00-09:45 10:15-11:45 13:15-14:45 16:45-17:00'));

  act(() => result.current.setStart(toMinutes('10:00')));
  expect(result.current).toMatchObject({ date: '2026-03-02', blocked: false, canOffer: true });
  // At 10:01 the chosen 10:00 has passed.
  act(() => void jest.advanceTimersByTime(60_000));
  expect(result.current).toMatchObject({ blocked: true, canOffer: false });
  act(() => result.current.setEmployeeId('bea'));
  expect(result.current.start).toBeNull();
  // Bea has neither the booking nor the pending offer, so only the past and closing time remain.
  expect(taken()).toBe('09:00-10:00 16:45-17:00');
});
