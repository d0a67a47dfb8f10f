import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { CompanyOperations } from '#/modules/company-operations';

interface OperationsSave {
  operations: CompanyOperations;
  /** What they were changed from. */
  shown: CompanyOperations;
}

export function useCompanyOperations(companyId: string) {
  const { getLocalCompanyOperationsUseCase, syncCompanyOperationsUseCase } = useContainer();
  return useLocalFirst(
    queryKeyOf(companyId),
    () => getLocalCompanyOperationsUseCase.execute(companyId),
    () => syncCompanyOperationsUseCase.execute(companyId),
  );
}

export function useSaveCompanyOperations(companyId: string) {
  const { saveCompanyOperationsUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ operations, shown }: OperationsSave) =>
      saveCompanyOperationsUseCase.execute(companyId, operations, shown),
    isRepeatable: true,
    resultKey: queryKeyOf(companyId),
    // They hold the company's languages and its place as well.
    refresh: (client) =>
      refreshAfterWrite(client, [
        ['company-settings', companyId],
        ['company-location', companyId],
      ]),
  });
}

function queryKeyOf(companyId: string): string[] {
  return ['company-operations', companyId];
}
