import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';
import { countServerChange } from '#/core/server-changes';
import { setTime, startWith } from '#/modules/booking-flow';
import { catalogService } from '#/testing/catalog-service';

import { useBookingCompany } from './use-booking-company';
import { useCreateBooking } from './use-create-booking';

const mockContainer = {
  createBookingUseCase: { execute: jest.fn() },
  getLocalVisitsUseCase: { execute: jest.fn() },
  syncVisitsUseCase: { execute: jest.fn() },
  getBookingCompanyUseCase: { execute: jest.fn() },
};
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

beforeEach(() => {
  jest.useFakeTimers();
  mockContainer.createBookingUseCase.execute.mockResolvedValue('booked');
  mockContainer.getLocalVisitsUseCase.execute.mockResolvedValue([]);
});
afterEach(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['never ends', () => new Promise(() => {})],
])('a booking counts as made when the refresh after it %s', async (_, refresh) => {
  mockContainer.getBookingCompanyUseCase.execute.mockImplementation(refresh);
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
    procedures: [{ serviceId: 'cut' }],
  }));
  mockContainer.getLocalVisitsUseCase.execute.mockResolvedValue(visits.slice(0, 1));
  mockContainer.syncVisitsUseCase.execute.mockResolvedValue(visits);
  mockContainer.createBookingUseCase.execute.mockImplementation(async () => {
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
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(
    () => ({ company: useBookingCompany('norte'), booking: useCreateBooking('c1') }),
    { wrapper },
  );
  const draft = setTime(startWith(catalogService('cut'), '2026-03-05'), 'cut', '10:00');
  const booking = result.current.booking.mutateAsync({ draft, idempotencyKey: 'key' });
  booking.catch(() => {});
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  return booking;
}
