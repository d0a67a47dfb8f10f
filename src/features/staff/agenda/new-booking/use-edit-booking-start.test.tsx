import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { AgendaAccess, AgendaBooking } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';
import { agendaReads } from '#/testing/agenda-reads';
import { withContainer } from '#/testing/with-container';

import { useEditBookingStart } from './use-edit-booking-start';

test('a booking that the device lacks is looked for at the server before it is called missing', async () => {
  const bookings = [agendaBooking('other', '10:00-11:00')];
  let answer = (_bookings: AgendaBooking[]) => {};
  const sync = jest.fn(() => new Promise<AgendaBooking[]>((resolve) => (answer = resolve)));
  const { wrapper } = withContainer({
    ...agendaReads({ bookings }),
    syncAgendaBookingsUseCase: { execute: sync },
  });
  const access = { owner: { companyId: 'salon', scope: 'company' } } as AgendaAccess;
  const { result } = renderHook(() => useEditBookingStart(access, 'new', null), { wrapper });
  await waitFor(() => expect(sync).toHaveBeenCalled());
  expect(result.current.status).toBe('loading');
  act(() => answer(bookings));
  await waitFor(() => expect(result.current.status).toBe('missing'));
});
