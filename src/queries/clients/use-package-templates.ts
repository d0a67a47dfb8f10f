import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { CLIENTS_COLLECTIONS, type PackageTemplate } from '#/modules/clients';

import { clientsKey } from './clients-key';

export function usePackageTemplates(companyId: string): LocalFirstResult<PackageTemplate[]> {
  const { getLocalPackageTemplatesUseCase, syncPackageTemplatesUseCase } = useContainer();
  const templates = useLocalFirst(
    [...clientsKey(companyId), 'package-templates'],
    () => getLocalPackageTemplatesUseCase.execute(companyId),
    () => syncPackageTemplatesUseCase.execute(companyId),
    { followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.packageTemplates, null, templates.refetch);
  return templates;
}
