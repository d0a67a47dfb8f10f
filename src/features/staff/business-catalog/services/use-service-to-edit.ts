import { useState } from 'react';

import type { MyService } from '#/modules/business-catalog';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';

/** The service that a form is open for. Once it is deleted, here or by others, it stays there until that is closed. */
export function useServiceToEdit(companyId: string, serviceId: string | undefined) {
  const { data: catalog, isFetching, isError, refetch } = useMyBusinessCatalog(companyId);
  const found = catalog?.services.find(({ id }) => id === serviceId);
  const [lastFound, setLastFound] = useState<MyService>();
  if (found && found !== lastFound) setLastFound(found);
  return { catalog, service: found ?? lastFound, isFetching, isError, refetch };
}
