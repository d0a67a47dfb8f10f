import type { Infrastructure } from '#/core/infrastructure';

import { JoinWaitlistUseCase } from './join-waitlist-use-case';
import { SnapshotWaitlistRepository } from './snapshot-waitlist-repository';
import {
  DeclineWaitlistOfferUseCase,
  GetLocalWaitlistUseCase,
  LeaveWaitlistUseCase,
  SyncWaitlistUseCase,
  TakeWaitlistOfferUseCase,
} from './use-cases';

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
