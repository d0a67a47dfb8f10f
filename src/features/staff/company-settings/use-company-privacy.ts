import { useMutationState, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { CompanyPrivacy, PrivacySwitches } from '#/modules/company-content';
import { refreshAfterContentChange } from '#/queries/company-content/refresh-after-content-change';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';
import { companyPrivacyKey } from '#/queries/company-settings/settings-keys';

/** Who may see the company and its address, with the switches that are on their way to the server laid over it. */
export function useCompanyPrivacy() {
  const { getCompanyPrivacyUseCase } = useContainer();
  const companyId = useActingCompanyId();
  const query = useQuery({
    queryKey: companyPrivacyKey(companyId),
    queryFn: () => getCompanyPrivacyUseCase.execute(companyId),
    enabled: companyId !== '',
  });
  const turned = useMutationState({
    filters: { mutationKey: companyPrivacyKey(companyId), status: 'pending' },
    select: ({ state }) => state.variables as Partial<PrivacySwitches>,
  });
  return { ...query, data: query.data && turned.reduce<CompanyPrivacy>(layOver, query.data) };
}

/** Takes the switches that were turned. They show at once; if it fails, they alone go back. */
export function useUpdateCompanyPrivacy() {
  const { updateCompanyPrivacyUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    mutationKey: companyPrivacyKey(companyId),
    ...keeping(companyId),
    send: (turned: Partial<PrivacySwitches>) => updateCompanyPrivacyUseCase.execute(companyId, turned),
  });
}

export function useUpdateCompanyAddress() {
  const { updateCompanyAddressUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    ...keeping(companyId),
    send: (text: string) => updateCompanyAddressUseCase.execute(companyId, text),
  });
}

/** One after another: each answer is the whole record, with all changes before it. */
function keeping(companyId: string) {
  const queryKey = companyPrivacyKey(companyId);
  return { scope: { id: queryKey.join() }, resultKey: queryKey, refresh: refreshAfterContentChange };
}

function layOver(privacy: CompanyPrivacy, turned: Partial<PrivacySwitches>): CompanyPrivacy {
  return { ...privacy, ...turned };
}
