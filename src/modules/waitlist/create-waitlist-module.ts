import type { Infrastructure } from '#/core/infrastructure';

import { DeclineWaitlistOfferUseCase } from './decline-waitlist-offer-use-case';
import { GetLocalWaitlistUseCase } from './get-local-waitlist-use-case';
import { JoinWaitlistUseCase } from './join-waitlist-use-case';
import { LeaveWaitlistUseCase } from './leave-waitlist-use-case';
import { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';
import { SyncWaitlistUseCase } from './sync-waitlist-use-case';
import { TakeWaitlistOfferUseCase } from './take-waitlist-offer-use-case';

export function createWaitlistModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const waitlist = new SnapshotWaitlistRepository(httpClient, rowStore);
  return {
    getLocalWaitlistUseCase: new GetLocalWaitlistUseCase(waitlist),
    syncWaitlistUseCase: new SyncWaitlistUseCase(waitlist),
    joinWaitlistUseCase: new JoinWaitlistUseCase(waitlist),
    leaveWaitlistUseCase: new LeaveWaitlistUseCase(waitlist),
    takeWaitlistOfferUseCase: new TakeWaitlistOfferUseCase(waitlist),
    declineWaitlistOfferUseCase: new DeclineWaitlistOfferUseCase(waitlist),
  };
}
