import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

export const MY_APPLICATION_KEY = ['company-application', 'mine'];

/** Null when the consumer has sent none. Others decide on it, so it is read again wherever it shows. */
export function useMyCompanyApplication() {
  const { getMyCompanyApplicationUseCase } = useContainer();
  return useQuery({
    queryKey: MY_APPLICATION_KEY,
    queryFn: () => getMyCompanyApplicationUseCase.execute(),
    staleTime: 0,
  });
}
