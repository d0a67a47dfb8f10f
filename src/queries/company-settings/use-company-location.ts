import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { GeoPoint } from '#/modules/company-content';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';

import { companyLocationKey, companyOperationsKey } from './settings-keys';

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
  return useRefreshedWrite({
    send: (point: GeoPoint) => updateCompanyLocationUseCase.execute(companyId, point),
    resultKey: companyLocationKey(companyId),
    refresh: (client) => refreshAfterWrite(client, [companyOperationsKey(companyId)]),
  });
}
