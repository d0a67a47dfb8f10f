import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { useContainer } from '#/container/use-container';
import { restoreQuery } from '#/core/query/query-persister';
import { readAhead } from '#/core/query/read-ahead';
import { useActiveAccountView } from '#/modules/accounts';
import { serviceCatalogKey } from '#/queries/booking/use-service-catalog';
import { companyProfileQueryKey } from '#/queries/company-profile/use-company-profile';
import { companyLocationKey, companyPrivacyKey } from '#/queries/company-settings/settings-keys';
import { companyPostsKey } from '#/queries/feed/use-company-posts';

/** By then the first screen has what it needs of the device. */
const DELAY_MS = 500;

/** Has the device read what the company offers and shows of itself, while nobody waits: its screens draw it at once. */
export function useCompanyAhead(): void {
  const { getLocalCatalogUseCase } = useContainer();
  const client = useQueryClient();
  const { company } = useActiveAccountView();
  const companyId = company?.companyId;

  const read = useEffectEvent(async () => {
    if (!company || !companyId) return;
    await readAhead(client, serviceCatalogKey(companyId), () => getLocalCatalogUseCase.execute(companyId));
    for (const key of [
      companyProfileQueryKey(company.slug),
      companyPostsKey(companyId, 'posts', true),
      companyPostsKey(companyId, 'tagged', true),
      companyPrivacyKey(companyId),
      companyLocationKey(companyId),
    ]) {
      await restoreQuery(client, key);
    }
  });
  useEffect(() => {
    const timer = setTimeout(() => read().catch(() => {}), DELAY_MS);
    return () => clearTimeout(timer);
  }, [companyId]);
}
