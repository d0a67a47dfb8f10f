import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { useAccountsStore } from '#/modules/accounts';
import { useReturnToApp } from '#/platform/use-return-to-app';

/**
 * Keeps the accounts of whoever is signed in: at first what the device knows of them, then the server's list, and
 * again whenever the store asks for it.
 */
export function useAccountsBootstrap(isSignedIn: boolean): void {
  const { loadAccountsUseCase, resolveInitialAccountUseCase } = useContainer();
  const isLoaded = useAccountsStore((state) => state.loaded);

  useEffect(() => {
    const { reset, setInitial, setAll, setAccountsFailed } = useAccountsStore.getState();
    if (!isSignedIn) return reset();
    if (isLoaded) return;
    let isDiscarded = false;
    const initial = resolveInitialAccountUseCase.execute().then(
      (account) => {
        if (account && !isDiscarded) setInitial(account);
      },
      () => {},
    );
    loadAccountsUseCase.execute().then(
      (accounts) => {
        if (isDiscarded) return;
        const { loadFailed, active } = useAccountsStore.getState();
        // Whoever went on in the personal account, because the list had failed, is not moved away from there.
        const staysPersonal = loadFailed && active.kind === 'personal';
        setAll(staysPersonal ? { ...accounts, active, companySession: null } : accounts);
      },
      async () => {
        await initial;
        if (!isDiscarded) setAccountsFailed();
      },
    );
    return () => {
      isDiscarded = true;
    };
  }, [isSignedIn, isLoaded, loadAccountsUseCase, resolveInitialAccountUseCase]);

  useReturnToApp(() => {
    const { loadFailed, reload } = useAccountsStore.getState();
    if (loadFailed) reload();
  });
}
