import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';

/** By the posts' ids. The figures that are there stay while those of more posts come. */
export function usePostMetrics(postIds: readonly string[], enabled: boolean) {
  const { getPostMetricsUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: ['company-content', 'post-metrics', [...postIds].sort().join(',')],
    queryFn: () => getPostMetricsUseCase.execute(companyId, postIds),
    enabled: enabled && postIds.length > 0,
    placeholderData: keepPreviousData,
    // A map would not come back from the device.
    meta: { persist: false },
  });
}
