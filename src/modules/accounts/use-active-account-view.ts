import { useSessionStore } from '#/core/sessions/session-store';

import { useAccountsStore } from './accounts-store';
import type { CompanyAccount } from './types';

interface ActiveAccountView {
  /** Null in the personal account, and until the list of companies has come. */
  company: CompanyAccount | null;
  name: string;
  photo: { companyId: string; blobId: string } | null;
}

/** How the account that is acted as is shown. */
export function useActiveAccountView(): ActiveAccountView {
  const clientName = useSessionStore((state) => state.clientName);
  const company = useAccountsStore(
    ({ active, companies }) =>
      (active.kind === 'company' && companies.find(({ companyId }) => companyId === active.companyId)) ||
      null,
  );
  const blobId = company?.profilePhotoBlobId;
  return {
    company,
    name: company?.name ?? clientName ?? '',
    photo: company && blobId ? { companyId: company.companyId, blobId } : null,
  };
}
