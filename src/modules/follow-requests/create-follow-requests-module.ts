import type { Infrastructure } from '#/core/infrastructure';

import { DeltaFollowRequestsRepository } from './delta-follow-requests-repository';
import {
  GetFollowRequestsSyncedAtUseCase,
  GetLocalFollowRequestsUseCase,
  RespondFollowRequestUseCase,
  SyncFollowRequestsUseCase,
} from './use-cases';

export function createFollowRequestsModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const requests = new DeltaFollowRequestsRepository(staffHttpClient, rowStore);
  return {
    getLocalFollowRequestsUseCase: new GetLocalFollowRequestsUseCase(requests),
    syncFollowRequestsUseCase: new SyncFollowRequestsUseCase(requests),
    getFollowRequestsSyncedAtUseCase: new GetFollowRequestsSyncedAtUseCase(requests),
    respondFollowRequestUseCase: new RespondFollowRequestUseCase(requests),
  };
}
