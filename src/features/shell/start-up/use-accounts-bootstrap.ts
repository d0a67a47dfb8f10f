import { useEffect, useRef } from 'react';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import { t } from '#/core/texts/t';
import { type CompanyAccount, useAccountsStore } from '#/modules/accounts';
import { useReturnToApp } from '#/platform/use-return-to-app';
import { showAlert } from '#/ui/kit/show-alert';

const FIRST_PAUSE_MS = 2_000;
const LONGEST_PAUSE_MS = 5 * 60_000;

/**
 * Keeps the accounts of whoever is signed in: at first what the device knows of them, then the server's list, and
 * again whenever the store asks for it.
 */
export function useAccountsBootstrap(isSignedIn: boolean): void {
  const { loadAccountsUseCase, resolveInitialAccountUseCase, forgetFormerCompaniesUseCase } = useContainer();
  const isLoaded = useAccountsStore((state) => state.loaded);
  const failures = useRef(0);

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
        forgetFormerCompaniesUseCase.execute(accounts.companies).then(tellOfEndedAccess, captureError);
      },
      async () => {
        await initial;
        if (!isDiscarded) setAccountsFailed();
      },
    );
    return () => {
      isDiscarded = true;
    };
  }, [isSignedIn, isLoaded, loadAccountsUseCase, resolveInitialAccountUseCase, forgetFormerCompaniesUseCase]);

  useEffect(() => {
    if (!isSignedIn || !isLoaded) return;
    const { loadFailed, reload } = useAccountsStore.getState();
    failures.current = loadFailed ? failures.current + 1 : 0;
    if (!loadFailed) return;
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** (failures.current - 1), LONGEST_PAUSE_MS);
    const retry = setTimeout(reload, pause);
    return () => clearTimeout(retry);
  }, [isSignedIn, isLoaded]);

  useReturnToApp(() => {
    const { companies, reload, reloadFailed } = useAccountsStore.getState();
    // Somebody without a business may have been invited to one meanwhile.
    if (companies.length === 0) reload();
    else reloadFailed();
  });
}

function tellOfEndedAccess(companies: readonly CompanyAccount[]): void {
  for (const { name: company } of companies) {
    showAlert({
      title: t('quorvane.accounts.access-ended', { company }),
      message: t('quorvane.accounts.access-ended-detail'),
    });
  }
}
