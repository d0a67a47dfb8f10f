import type { Infrastructure } from '#/core/infrastructure';

import { DeltaVisitsRepository } from './delta-visits-repository';
import { GetLocalVisitsUseCase, SyncVisitsUseCase } from './use-cases';

export function createBookingsModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const visits = new DeltaVisitsRepository(httpClient, rowStore);
  return {
    getLocalVisitsUseCase: new GetLocalVisitsUseCase(visits),
    syncVisitsUseCase: new SyncVisitsUseCase(visits),
  };
}
