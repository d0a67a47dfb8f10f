import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

/** What a company's booking page needs to know of it, by the word in its address. */
export function useBookingCompany(slug: string) {
  const { getBookingCompanyUseCase } = useContainer();
  return useQuery({
    queryKey: ['booking', 'company', slug],
    queryFn: () => getBookingCompanyUseCase.execute(slug),
  });
}
