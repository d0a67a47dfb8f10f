import { useEffect, useState } from 'react';

import { useAccountsStore } from '#/modules/accounts';

const STARTUP_MAX_WAIT_MS = 4000;

/**
 * Tells whether the first screen may be shown: once it is known which account it belongs to, or when that takes too
 * long. It never closes again.
 */
export function useStartupGate(isSignedIn: boolean): boolean {
  const isAccountKnown = useAccountsStore((state) => state.resolved);
  const [isOpen, setOpen] = useState(!isSignedIn || isAccountKnown);
  if (!isOpen && (!isSignedIn || isAccountKnown)) setOpen(true);

  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), STARTUP_MAX_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);

  return isOpen;
}
