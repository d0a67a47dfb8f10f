import { skipToken, useQueries, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import {
  type BookingCompany,
  type BookingDraft,
  currentDraft,
  employeesFor,
  type ItemPricing,
  itemPricing,
  pricingEmployee,
  type ServicePriceQuote,
  type TotalPricing,
  totalPricing,
} from '#/modules/booking-flow';
import { BOOKING_KEY } from '#/queries/booking/booking-key';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';

export interface DraftPricing {
  /** By service id. */
  items: Record<string, ItemPricing>;
  total: TotalPricing;
  /** The company is being asked for the prices of that day and time. */
  isQuoting: boolean;
}

/** What the draft costs: the catalog's prices at once, then what the company charges at that day and time. */
export function useDraftPricing(company: BookingCompany, draft: BookingDraft): DraftPricing {
  const { getServicePriceUseCase } = useContainer();
  const client = useQueryClient();
  const { data: catalog } = useServiceCatalog(company.id);
  const { date, items } = currentDraft(draft, catalog);
  const offers = items.map((item) => {
    const employees = employeesFor(catalog, item.service.id);
    return { item, employees, employeeId: pricingEmployee(item, employees)?.id ?? null };
  });

  const quotes = useQueries({
    queries: offers.map(({ item: { service, startTime }, employeeId }) => {
      const ofService = [...BOOKING_KEY, 'price', company.id, service.id];
      return {
        queryKey: [...ofService, employeeId ?? '*', date, startTime ?? '00:00'],
        queryFn:
          catalog && date
            ? () => getServicePriceUseCase.execute(company.id, service.id, employeeId, date, startTime)
            : skipToken,
        // The company may have changed its promotions a moment ago, and it charges what holds now.
        staleTime: 0,
        // `keepPreviousData` has no effect among several queries.
        placeholderData: () =>
          client
            .getQueriesData<ServicePriceQuote>({ queryKey: ofService })
            .findLast(([, quote]) => quote)?.[1],
      };
    }),
  });

  const pricings = offers.map(
    ({ item, employees }, index) =>
      [item.service.id, itemPricing(item, employees, quotes[index]?.data, date)] as const,
  );
  return {
    items: Object.fromEntries(pricings),
    total: totalPricing(pricings.map(([, pricing]) => pricing)),
    isQuoting: quotes.some(({ isFetching }) => isFetching),
  };
}
