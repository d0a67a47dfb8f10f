import { renderHook, waitFor } from '@testing-library/react-native';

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
import { withContainer } from '#/testing/with-container';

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

const container = {
  getLocalCatalogUseCase: { execute: async () => catalogAt(25) },
  syncCatalogUseCase: { execute: async () => catalogAt(32) },
  getServicePriceUseCase: { execute: jest.fn<Promise<ServicePriceQuote>, unknown[]>() },
};

test('an artist who asks more by now is shown at the new price, with its promotion, at any time of the day', async () => {
  container.getServicePriceUseCase.execute
    .mockResolvedValueOnce({ price: 32, effectivePrice: 28, appliedPromotions: [] })
    .mockReturnValue(new Promise(() => {}));
  const draft = setEmployee(startWith(catalogService('cut'), '2026-03-05'), 'cut', marta);
  const { result, rerender } = renderHook((shown: BookingDraft) => useDraftPricing(company, shown), {
    initialProps: draft,
    wrapper: withContainer(container).wrapper,
  });
  await waitFor(() => expect(result.current.total).toMatchObject({ price: 32, effectivePrice: 28 }));

  rerender(setTime(draft, 'cut', '10:00'));
  await waitFor(() =>
    expect(container.getServicePriceUseCase.execute).toHaveBeenLastCalledWith(
      'c1',
      'cut',
      'marta',
      '2026-03-05',
      '10:00',
    ),
  );
  expect(result.current.items.cut).toMatchObject({ price: 32, effectivePrice: 28 });
});
