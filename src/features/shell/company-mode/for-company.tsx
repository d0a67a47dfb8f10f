import type { ReactNode } from 'react';

import { StartupPlaceholder } from '#/container/startup-placeholder';
import { ModeEntry } from '#/features/shell/mode-entry';
import { useAccountsStore, useActingCompanySession } from '#/modules/accounts';

/** For the company's screens that lie above the tabs. Whoever acts for none is led away. */
export function ForCompany({ children }: { children: ReactNode }) {
  const session = useActingCompanySession();
  const isAccountKnown = useAccountsStore((state) => state.resolved);
  if (session) return children;
  return isAccountKnown ? <ModeEntry home="/" /> : <StartupPlaceholder />;
}
