import type { Infrastructure } from '#/core/infrastructure';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { GetNearbyRadiusUseCase } from './get-nearby-radius-use-case';
import { HttpCompanyRepository } from './http-company-repository';
import { LocalNearbyRadiusStorage } from './local-nearby-radius-storage';
import { SetNearbyRadiusUseCase } from './set-nearby-radius-use-case';
import { FollowCompanyUseCase, UnfollowCompanyUseCase } from './use-cases';

export function createCatalogModule({ httpClient }: Pick<Infrastructure, 'httpClient'>) {
  const companies = new HttpCompanyRepository(httpClient);
  const nearbyRadius = new LocalNearbyRadiusStorage(new AsyncStorageLocalStorage());
  return {
    followCompanyUseCase: new FollowCompanyUseCase(companies),
    unfollowCompanyUseCase: new UnfollowCompanyUseCase(companies),
    getNearbyRadiusUseCase: new GetNearbyRadiusUseCase(nearbyRadius),
    setNearbyRadiusUseCase: new SetNearbyRadiusUseCase(nearbyRadius),
  };
}
