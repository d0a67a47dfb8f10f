import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { BOOKING_KEY } from './booking-key';

/** Begins the key of what each company's booking page knows of it. */
export const BOOKING_COMPANIES_KEY = [...BOOKING_KEY, 'company'];

/** What a company's booking page needs to know of it, by the word in its address. */
export function useBookingCompany(slug: string) {
  const { getBookingCompanyUseCase } = useContainer();
  return useQuery({
    queryKey: [...BOOKING_COMPANIES_KEY, slug],
    queryFn: () => getBookingCompanyUseCase.execute(slug),
  });
}
