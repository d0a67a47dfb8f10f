import type { Infrastructure } from '#/core/infrastructure';

import { DeltaVisitsRepository } from './delta-visits-repository';
import { GetLocalVisitsUseCase, SyncVisitsUseCase } from './use-cases';

export function createBookingsModule({
  httpClient,
  rowStore,
  appLanguage,
}: Pick<Infrastructure, 'httpClient' | 'rowStore' | 'appLanguage'>) {
  const visits = new DeltaVisitsRepository(httpClient, rowStore, appLanguage);
  return {
    getLocalVisitsUseCase: new GetLocalVisitsUseCase(visits),
    syncVisitsUseCase: new SyncVisitsUseCase(visits),
  };
}
