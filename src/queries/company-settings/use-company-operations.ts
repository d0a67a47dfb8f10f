import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { CompanyOperations } from '#/modules/company-operations';

import { companyLocationKey, companyOperationsKey, companySettingsKey } from './settings-keys';

interface OperationsSave {
  operations: CompanyOperations;
  /** What they were changed from. */
  shown: CompanyOperations;
}

export function useCompanyOperations(companyId: string) {
  const { getLocalCompanyOperationsUseCase, syncCompanyOperationsUseCase } = useContainer();
  return useLocalFirst(
    companyOperationsKey(companyId),
    () => getLocalCompanyOperationsUseCase.execute(companyId),
    () => syncCompanyOperationsUseCase.execute(companyId),
  );
}

export function useSaveCompanyOperations(companyId: string) {
  const { saveCompanyOperationsUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ operations, shown }: OperationsSave) =>
      saveCompanyOperationsUseCase.execute(companyId, operations, shown),
    resultKey: companyOperationsKey(companyId),
    // They hold the company's languages and its place as well.
    refresh: (client) =>
      refreshAfterWrite(client, [companySettingsKey(companyId), companyLocationKey(companyId)]),
  });
}
