import type { QueryClient } from '@tanstack/react-query';

import type { Container } from '#/container/create-container';
import { captureError } from '#/core/monitoring';
import { clearUserData } from '#/core/query/clear-user-data';
import { showSession } from '#/core/sessions/show-session';
import { useAccountsStore } from '#/modules/accounts';
import { usePostInteractionsStore } from '#/modules/feed';
import { useModerationStore } from '#/modules/moderation';
import { clearAlerts } from '#/ui/kit/show-alert';

/** Every store that holds something of the user in memory. */
const userStores: { getState(): { reset(): void } }[] = [
  useAccountsStore,
  usePostInteractionsStore,
  useModerationStore,
];

/**
 * Forgets all that this device holds of the user but for the session, and then shows the one held now. Without one, the
 * guards of the navigation show the login. Never fails.
 */
export async function clearLocalUserState(
  { sessionRepository }: Pick<Container, 'sessionRepository'>,
  queryClient: QueryClient,
): Promise<void> {
  // A wipe that fails is repeated before anybody else signs in.
  await clearUserData().catch(captureError);
  // All in one step, and the session last: a screen drawn in between would load data for somebody who is leaving.
  queryClient.clear();
  for (const store of userStores) store.getState().reset();
  clearAlerts();
  showSession(sessionRepository);
}
