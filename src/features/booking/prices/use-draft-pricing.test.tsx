import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';
import {
  type BookingCompany,
  type BookingDraft,
  type EmployeeOption,
  type ServicePriceQuote,
  setEmployee,
  setTime,
  startWith,
} from '#/modules/booking-flow';
import { catalogService } from '#/testing/catalog-service';

import { useDraftPricing } from './use-draft-pricing';

const company = { id: 'c1' } as BookingCompany;
const marta: EmployeeOption = {
  id: 'marta',
  name: 'Marta',
  photoBlobId: null,
  price: 25,
  durationMinutes: 45,
};
const catalogAt = (price: number) => ({
  categories: [],
  services: [catalogService('cut')],
  employees: [{ ...marta, services: [{ serviceId: 'cut', price, durationMinutes: 45 }] }],
});

const mockContainer = {
  getLocalCatalogUseCase: { execute: async () => catalogAt(25) },
  syncCatalogUseCase: { execute: async () => catalogAt(32) },
  getServicePriceUseCase: { execute: jest.fn<Promise<ServicePriceQuote>, unknown[]>() },
};
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

afterEach(() => queryClient.clear());

test('an artist who asks more by now is shown at the new price, with its promotion, at any time of the day', async () => {
  mockContainer.getServicePriceUseCase.execute
    .mockResolvedValueOnce({ price: 32, effectivePrice: 28, appliedPromotions: [] })
    .mockReturnValue(new Promise(() => {}));
  const draft = setEmployee(startWith(catalogService('cut'), '2026-03-05'), 'cut', marta);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result, rerender } = renderHook((shown: BookingDraft) => useDraftPricing(company, shown), {
    initialProps: draft,
    wrapper,
  });
  await waitFor(() => expect(result.current.total).toMatchObject({ price: 32, effectivePrice: 28 }));

  rerender(setTime(draft, 'cut', '10:00'));
  await waitFor(() =>
    expect(mockContainer.getServicePriceUseCase.execute).toHaveBeenLastCalledWith(
      'c1',
      'cut',
      'marta',
      '2026-03-05',
      '10:00',
    ),
  );
  expect(result.current.items.cut).toMatchObject({ price: 32, effectivePrice: 28 });
});
