import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';
import { startWith } from '#/modules/booking-flow';
import { catalogService } from '#/testing/catalog-service';

import { useBookingCompany } from './use-booking-company';
import { useCreateBooking } from './use-create-booking';

const mockContainer = {
  createBookingUseCase: { execute: async () => 'booked' },
  getLocalVisitsUseCase: { execute: async () => [] },
  getBookingCompanyUseCase: { execute: jest.fn() },
};
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

afterEach(() => {
  jest.useRealTimers();
  queryClient.clear();
});

test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['never ends', () => new Promise(() => {})],
])('a booking counts as made when the refresh after it %s', async (_, refresh) => {
  jest.useFakeTimers();
  mockContainer.getBookingCompanyUseCase.execute.mockImplementation(refresh);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(
    () => ({ company: useBookingCompany('norte'), booking: useCreateBooking('c1') }),
    { wrapper },
  );
  const draft = startWith(catalogService('cut'), '2026-03-05');
  const booking = result.current.booking.mutateAsync({ draft, idempotencyKey: 'key' });
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect(await booking).toBe('booked');
});
