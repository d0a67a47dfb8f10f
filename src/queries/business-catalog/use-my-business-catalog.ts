import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { businessKey } from './business-key';

/** What the acting company offers. */
export function useMyBusinessCatalog(companyId: string, enabled = true) {
  const { getMyBusinessCatalogUseCase } = useContainer();
  return useQuery({
    queryKey: [...businessKey(companyId), 'catalog'],
    queryFn: () => getMyBusinessCatalogUseCase.execute(companyId),
    enabled,
  });
}
