import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { GetNearbyRadiusUseCase } from './get-nearby-radius-use-case';
import { LocalNearbyRadiusStorage } from './local-nearby-radius-storage';
import { SetNearbyRadiusUseCase } from './set-nearby-radius-use-case';

export function createCatalogModule() {
  const nearbyRadius = new LocalNearbyRadiusStorage(new AsyncStorageLocalStorage());
  return {
    getNearbyRadiusUseCase: new GetNearbyRadiusUseCase(nearbyRadius),
    setNearbyRadiusUseCase: new SetNearbyRadiusUseCase(nearbyRadius),
  };
}
