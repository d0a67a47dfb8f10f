import { act, renderHook } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { countServerChange } from '#/core/server-changes';
import { type AbsenceInput, agendaAccess, type NewBookingInput } from '#/modules/agenda';
import { useCreateBooking } from '#/queries/agenda/use-save-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { useSaveAbsence } from './absence/use-absence-writes';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Ana sees her own bookings, and nobody's absences. */
const access = agendaAccess({
  companyId: 'salon',
  employeeId: 'ana',
  permissions: ['bookings.read.own'],
  squadEmployeeIds: [],
  fullService: true,
  timeZone: null,
  disabledModules: [],
})!;
const booking = { employeeId: 'bea', date: '2027-01-09', startTime: '10:00' } as NewBookingInput;
const absence = { employeeId: 'ana', date: '2027-01-09', untilDate: null } as AbsenceInput;

test.each([
  ['a booking', () => useCreateBooking(access).mutateAsync, { booking, bookingGroupId: null }],
  ['an absence', () => useSaveAbsence(access, null).mutateAsync, absence],
])('%s that nobody here can look up is sent again from a form opened anew', async (_, useSave, input) => {
  const send = jest.fn(async () => {
    countServerChange();
    throw new TypeError('Failed to fetch');
  });
  const { wrapper } = withContainer({
    ...agendaReads({}),
    createAgendaBookingUseCase: { execute: send },
    saveAbsenceUseCase: { execute: send },
    syncAgendaDayOffsUseCase: {
      execute: async () => {
        throw new HttpError(403, null, 'refused');
      },
    },
  });
  const open = () => renderHook(useSave as () => (value: unknown) => Promise<unknown>, { wrapper }).result;
  const press = (form: ReturnType<typeof open>) =>
    act(async () => {
      form.current(input).catch(() => {});
      await jest.advanceTimersByTimeAsync(20_000);
    });
  const form = open();
  await press(form);
  await press(form);
  expect(send).toHaveBeenCalledTimes(1);
  await press(open());
  expect(send).toHaveBeenCalledTimes(2);
});
