import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { CLIENTS_COLLECTIONS, type PackageTemplate } from '#/modules/clients';

import { clientsKey } from './clients-key';

/** The list has no instant that a notice could be older than: it is due again at each. */
const ALWAYS = async () => null;

export function usePackageTemplates(companyId: string, enabled = true): LocalFirstResult<PackageTemplate[]> {
  const { getLocalPackageTemplatesUseCase, syncPackageTemplatesUseCase } = useContainer();
  const templates = useLocalFirst(
    [...clientsKey(companyId), 'package-templates'],
    () => getLocalPackageTemplatesUseCase.execute(companyId),
    () => syncPackageTemplatesUseCase.execute(companyId),
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.packageTemplates, ALWAYS, templates.refetch, enabled);
  return templates;
}
