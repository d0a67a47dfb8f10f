import { useGlobalSearchParams, usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';

import { t } from '#/core/texts/t';
import { useSwitchAccount } from '#/features/shared/account/use-switch-account';
import { useAccountsStore, useActingCompanySession } from '#/modules/accounts';
import { showAlert } from '#/ui/kit/show-alert';

import { type ClientModeEntry, clientModeEntry } from './client-mode-entry';
import { linkTarget } from './link-target';

/** Decides what a personal address shows, and asks whoever comes to one by a link while acting for a company. */
export function useClientModeEntry(): ClientModeEntry {
  const hasCompanySession = useActingCompanySession() !== null;
  const isResolved = useAccountsStore((state) => state.resolved);
  const [wereTabsShown, setTabsShown] = useState(false);
  /** Null until the accounts are known. */
  const [arrivedInCompanyMode, setArrivedInCompanyMode] = useState<boolean | null>(null);
  if (isResolved && arrivedInCompanyMode === null) setArrivedInCompanyMode(hasCompanySession);
  const [choseToStay, setChoseToStay] = useState(false);

  const pathname = usePathname();
  const segments: string[] = useSegments();
  const target = linkTarget(pathname, segments, useGlobalSearchParams());
  const entry = clientModeEntry({
    // Tabs that are in use don't go away again to wait for the accounts.
    accountsKnown: isResolved || arrivedInCompanyMode !== null || wereTabsShown,
    hasCompanySession,
    arrivedInCompanyMode: arrivedInCompanyMode ?? false,
    pathname,
    choseToStay,
  });
  if (entry === 'client' && !wereTabsShown) setTabsShown(true);

  const switchAccount = useSwitchAccount({ destination: target });
  const switchToPersonal = async () => {
    try {
      await switchAccount.mutateAsync(null);
    } catch {
      showAlert({ title: t('quorvane.accounts.switch-failed') });
      setChoseToStay(true);
    }
  };
  const ask = useEffectEvent(() =>
    showAlert({
      title: t('quorvane.mode.social-link-title'),
      message: t('quorvane.mode.social-link-body'),
      buttons: [
        { text: t('quorvane.mode.stay-in-company'), style: 'cancel', onPress: () => setChoseToStay(true) },
        { text: t('quorvane.mode.switch-to-personal'), onPress: switchToPersonal },
      ],
      mustAnswer: true,
    }),
  );
  // At first, the router may still tell of the page before.
  const mustAsk = entry === 'ask' && segments.includes('(tabs)');
  useEffect(() => {
    if (mustAsk) ask();
  }, [mustAsk]);

  return entry;
}
