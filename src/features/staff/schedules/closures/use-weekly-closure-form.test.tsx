import { act, renderHook, waitFor } from '@testing-library/react-native';

import { type CompanySession, useAccountsStore } from '#/modules/accounts';
import { type AgendaAccess, type AgendaArtist, agendaAccess, type WeeklyClosure } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';
import { nextDateOn, toIsoDate } from '#/ui/format/calendar';

import { useWeeklyClosureForm } from './use-weekly-closure-form';

const FRIDAY = 5;
const SATURDAY = 6;
const artists = ['ana', 'bea'].map((id) => ({ id, name: id, isActive: true }) as AgendaArtist);
const viewRanges = [
  { daysOfWeek: [FRIDAY], startTime: '09:00', endTime: '19:00' },
  { daysOfWeek: [SATURDAY], startTime: '09:00', endTime: '14:00' },
];
const date = nextDateOn(FRIDAY, toIsoDate(new Date()));
const bookings = [agendaBooking('lunch', '13:00-14:00', { date, employeeId: 'bea' })];

/** Ana's form, with these rights. */
async function openForm(permissions: string[], existing: WeeklyClosure | null = null) {
  const session: CompanySession = {
    companyId: 'salon',
    permissions: ['bookings.read', ...permissions],
    employeeId: 'ana',
    squadEmployeeIds: [],
    fullService: true,
    timeZone: null,
    disabledModules: [],
  };
  act(() => useAccountsStore.getState().setActive({ kind: 'company', companyId: 'salon' }, session));
  const access = agendaAccess(session) as AgendaAccess;
  const { wrapper } = withContainer(agendaReads({ bookings, lists: { artists, viewRanges } }));
  const { result, rerender } = renderHook(
    (stored: WeeklyClosure | null) => useWeeklyClosureForm(access, FRIDAY, stored),
    { wrapper, initialProps: existing },
  );
  await waitFor(() => expect(result.current.bar).toMatchObject({ min: 9 * 60, max: 19 * 60 }));
  return { form: result, store: rerender };
}

test('nobody is closed for until somebody is chosen, and the whole business is a choice', async () => {
  const { form } = await openForm(['weekly-closures.create']);
  expect(form.current).toMatchObject({ offersBusiness: true, employeeId: undefined, closure: null });

  act(() => form.current.chooseEmployee(null));
  await waitFor(() => expect(form.current.conflictRows).toMatchObject([{ id: 'lunch', artist: 'bea' }]));
  act(() => form.current.chooseAllDay(false));
  expect(form.current.closure).toMatchObject({ employeeId: null, startTime: '09:00', endTime: '10:00' });
  act(() => form.current.chooseRange(14 * 60, 16 * 60));
  expect(form.current.conflictRows).toEqual([]);
  act(() => form.current.chooseRange(13 * 60 + 45, 16 * 60));
  expect(form.current).toMatchObject({ closure: null, conflictRows: [{ time: '13:00 – 14:00' }] });

  // The times stay when the weekday ends earlier.
  act(() => form.current.chooseDay(SATURDAY));
  expect(form.current).toMatchObject({ bar: { max: 14 * 60 }, closure: { endTime: '16:00' } });
});

test('who may close for herself only has nothing to choose, and can’t change what concerns all', async () => {
  const own = ['weekly-closures.create.own', 'weekly-closures.update.own'];
  const { form } = await openForm(own);
  await waitFor(() => expect(form.current.closure).toMatchObject({ employeeId: 'ana' }));
  expect(form.current.offersBusiness).toBe(false);

  const hours = { startTime: null, endTime: null };
  const { form: other } = await openForm(own, { id: 'c', dayOfWeek: FRIDAY, employeeId: null, ...hours });
  expect(other.current).toMatchObject({ canSave: false, offersBusiness: true, artists: [], closure: null });
});

test('whoever moves one end leaves the other to colleagues', async () => {
  const stored = { id: 'c', dayOfWeek: FRIDAY, employeeId: 'ana', startTime: '10:00', endTime: '12:00' };
  const { form, store } = await openForm(['weekly-closures.update'], stored);
  act(() => form.current.chooseRange(11 * 60, 12 * 60));
  store({ ...stored, endTime: '13:00' });
  expect(form.current.closure).toMatchObject({ startTime: '11:00', endTime: '13:00' });
});
