import type { QueryClient } from '@tanstack/react-query';

import { captureError } from '#/core/monitoring';
import { clearUserData } from '#/core/query/clear-user-data';
import { useSessionStore } from '#/core/sessions/session-store';
import { useAccountsStore } from '#/modules/accounts';

/** Every store that holds something of the user in memory. */
const userStores: { getState(): { reset(): void } }[] = [useAccountsStore];

/**
 * Forgets all that this device holds of the user, but for the tokens, which signing out removes. Never fails. The
 * guards of the navigation then show the login.
 */
export async function clearLocalUserState(queryClient: QueryClient): Promise<void> {
  // A wipe that fails is repeated before anybody else signs in.
  await clearUserData().catch(captureError);
  // All in one step, and the session last: a screen drawn in between would load data for somebody who is leaving.
  queryClient.clear();
  for (const store of userStores) store.getState().reset();
  useSessionStore.getState().setSession(false, null);
}
