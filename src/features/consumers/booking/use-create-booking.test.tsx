import { act, renderHook } from '@testing-library/react-native';

import { countServerChange } from '#/core/server-changes';
import { addService, setTime, startWith } from '#/modules/booking-flow';
import { useBookingCompany } from '#/queries/booking/use-booking-company';
import { catalogService } from '#/testing/catalog-service';
import { withContainer } from '#/testing/with-container';

import { useCreateBooking } from './use-create-booking';

const container = {
  createBookingUseCase: { execute: jest.fn() },
  getLocalVisitsUseCase: { execute: jest.fn() },
  syncVisitsUseCase: { execute: jest.fn() },
  getBookingCompanyUseCase: { execute: jest.fn() },
};

beforeEach(() => {
  jest.useFakeTimers();
  container.createBookingUseCase.execute.mockResolvedValue('booked');
  container.getLocalVisitsUseCase.execute.mockResolvedValue([]);
});
afterEach(() => {
  jest.useRealTimers();
});

test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['never ends', () => new Promise(() => {})],
])('a booking counts as made when the refresh after it %s', async (_, refresh) => {
  container.getBookingCompanyUseCase.execute.mockImplementation(refresh);
  expect(await book()).toBe('booked');
});

test.each([
  ['a visit like an earlier one', ['earlier', 'new'], 'done'],
  ['only the earlier one', ['earlier'], 'lost'],
])('after a lost answer, %s among the visits tells', async (_, ids, outcome) => {
  const visits = ids.map((id) => ({
    id,
    companyId: 'c1',
    date: '2026-03-05',
    startTime: '10:00',
    procedures: [{ serviceId: 'cut' }, { serviceId: 'brows' }],
  }));
  container.getLocalVisitsUseCase.execute.mockResolvedValue(visits.slice(0, 1));
  container.syncVisitsUseCase.execute.mockResolvedValue(visits);
  container.createBookingUseCase.execute.mockImplementation(async () => {
    countServerChange();
    throw new Error('lost');
  });
  expect(
    await book().then(
      () => 'done',
      (error) => error.message,
    ),
  ).toBe(outcome);
});

async function book() {
  const { result } = renderHook(
    () => ({ company: useBookingCompany('norte'), booking: useCreateBooking('c1') }),
    { wrapper: withContainer(container).wrapper },
  );
  const services = addService(startWith(catalogService('brows'), '2026-03-05'), catalogService('cut'));
  // The one that was chosen first comes later.
  const draft = setTime(setTime(services, 'brows', '11:00'), 'cut', '10:00');
  const booking = result.current.booking.mutateAsync({ draft, idempotencyKey: 'key' });
  booking.catch(() => {});
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  return booking;
}
