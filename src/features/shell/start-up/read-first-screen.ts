import type { Container } from '#/container/create-container';
import { captureError } from '#/core/monitoring';
import { restoreFirstPage } from '#/core/query/feed-first-pages';
import { queryClient } from '#/core/query/query-client';
import { restoreQuery } from '#/core/query/query-persister';
import { FOLLOWING } from '#/features/consumers/home/home';
import { showUnsentInteractions } from '#/features/shared/feed/data/show-unsent-interactions';
import { showStoredHidden } from '#/features/shared/moderation/use-moderation-bootstrap';
import { useAccountsStore } from '#/modules/accounts';
import { feedQueryKey } from '#/queries/feed/feed-query-key';
import { FOLLOWED_COMPANY_IDS_QUERY_KEY } from '#/queries/follows/followed-company-ids';

/**
 * What the device knows of whoever is signed in, read before anything is drawn: the first screen then is the right one
 * and shows its posts at once.
 */
export async function readFirstScreen(container: Container): Promise<void> {
  const account = await container.resolveInitialAccountUseCase.execute().catch(() => null);
  if (account) useAccountsStore.getState().setInitial(account);
  const isPersonal = account?.active.kind === 'personal';
  await Promise.all([
    showStoredHidden(container).catch(captureError),
    showUnsentInteractions(container).catch(captureError),
    isPersonal && restoreFirstPage(queryClient, feedQueryKey(FOLLOWING, null)),
    isPersonal && restoreQuery(queryClient, FOLLOWED_COMPANY_IDS_QUERY_KEY),
  ]);
}
