import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { GeoPoint } from '#/modules/company-content';

import { useActingCompanyId } from './use-acting-company-id';

export function useCompanyLocation() {
  const { getCompanyLocationUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: companyLocationKey(companyId),
    queryFn: () => getCompanyLocationUseCase.execute(companyId),
    enabled: companyId !== '',
  });
}

/** What people see of the company stays the same: only the operations show the place as well. */
export function useUpdateCompanyLocation() {
  const { updateCompanyLocationUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshingWrite({
    send: (point: GeoPoint) => updateCompanyLocationUseCase.execute(companyId, point),
    isRepeatable: true,
    resultKey: companyLocationKey(companyId),
    refresh: (client) => refreshAfterWrite(client, [['company-operations', companyId]]),
  });
}

export function companyLocationKey(companyId: string): string[] {
  return ['company-location', companyId];
}
