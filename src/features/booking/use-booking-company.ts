import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { HttpError } from '#/core/http/http-error';

/** What a company's booking page needs to know of it, by the word in its address. */
export function useBookingCompany(slug: string) {
  const { getBookingCompanyUseCase } = useContainer();
  return useQuery({
    queryKey: ['booking', 'company', slug],
    queryFn: () => getBookingCompanyUseCase.execute(slug),
    // One that isn't there doesn't come by asking again.
    retry: (failures, error) => failures < 2 && !(error instanceof HttpError && error.status === 404),
  });
}
