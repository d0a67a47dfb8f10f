import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import { useSessionStore } from '#/core/sessions/session-store';
import { t } from '#/core/texts/t';
import { isLeavingAccount, leaveAccount } from '#/features/shared/account/leave-account';
import { useAccountsStore } from '#/modules/accounts';
import { showAlert } from '#/ui/kit/show-alert';

import { createSessionExpiryHandlers } from './session-expiry-handlers';

/** Acts on what the server says of the sessions, for as long as the app runs. */
export function useSessionExpiry(): void {
  const container = useContainer();
  const queryClient = useQueryClient();

  useEffect(() => {
    const { clientSessionRejected, staffSessionRejected, staffTokenRenewed } = container;
    const { sessionRepository, staffSessionRepository } = container;
    const handlers = createSessionExpiryHandlers({
      hasSession: () => useSessionStore.getState().hasSession && !isLeavingAccount(),
      signOut: () => leaveAccount(container, queryClient).catch(captureError),
      notifyExpired: () =>
        showAlert({
          title: t('quorvane.session.expired-title'),
          message: t('quorvane.session.expired-body'),
        }),
      dropCompanySession: () => staffSessionRepository.logout(),
      reloadAccounts: () => useAccountsStore.getState().reload(),
    });
    // A late answer to a request of an earlier session says nothing about the present one.
    const concerns = (
      repository: typeof sessionRepository | typeof staffSessionRepository,
      token: string | null,
    ) => token === (repository.getCurrentSession()?.accessToken ?? null);
    const subscriptions = [
      clientSessionRejected.subscribe((token) => {
        if (concerns(sessionRepository, token)) handlers.onClientRejected().catch(captureError);
      }),
      staffSessionRejected.subscribe((token) => {
        if (concerns(staffSessionRepository, token)) handlers.onCompanyRejected().catch(captureError);
      }),
      staffTokenRenewed.subscribe((token) => {
        const { companySession: former, setRights } = useAccountsStore.getState();
        setRights(token ?? '');
        // What was read under the former rights may lack something by now, or show too much.
        if (useAccountsStore.getState().companySession !== former) void queryClient.invalidateQueries();
      }),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [container, queryClient]);
}
