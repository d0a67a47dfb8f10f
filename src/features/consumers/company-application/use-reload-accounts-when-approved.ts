import { useEffect, useRef } from 'react';

import { useAccountsStore } from '#/modules/accounts';
import type { CompanyApplication } from '#/modules/company-application';

/** Once approved, there is a company that the app doesn't know of yet. It is asked for a single time. */
export function useReloadAccountsWhenApproved(application: CompanyApplication | null | undefined): void {
  const isLoaded = useAccountsStore(({ loaded }) => loaded);
  const hasCompany = useAccountsStore(({ companies }) => companies.length > 0);
  const hasAsked = useRef(false);
  const status = application?.status;
  useEffect(() => {
    if (status !== 'approved' || !isLoaded || hasCompany || hasAsked.current) return;
    hasAsked.current = true;
    useAccountsStore.getState().reload();
  }, [status, isLoaded, hasCompany]);
}
