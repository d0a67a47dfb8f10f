import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useAccountsStore } from '#/modules/accounts';
import { COMPANY_MODULES_COLLECTION, disabledCodes } from '#/modules/company-modules';

/** Keeps the acting session's modules as the company has them, so that its rights follow at once. */
export function useCompanyModulesSync(companyId: string | null): void {
  const { getLocalCompanyModulesUseCase, syncCompanyModulesUseCase } = useContainer();
  const enabled = companyId !== null;
  const { data: modules, refetch } = useLocalFirst(
    ['company-modules', companyId],
    () => getLocalCompanyModulesUseCase.execute(companyId ?? ''),
    () => syncCompanyModulesUseCase.execute(companyId ?? ''),
    { enabled, followsNotices: true },
  );
  useSyncTarget(COMPANY_MODULES_COLLECTION, null, refetch, enabled);

  useEffect(() => {
    if (companyId === null || !modules) return;
    useAccountsStore.getState().setDisabledModules(companyId, disabledCodes(modules));
  }, [companyId, modules]);
}
