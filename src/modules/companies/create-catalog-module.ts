import type { Infrastructure } from '#/core/infrastructure';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { DeltaFollowedCompaniesRepository } from './delta-followed-companies-repository';
import { GetNearbyRadiusUseCase } from './get-nearby-radius-use-case';
import { HttpCompanyRepository } from './http-company-repository';
import { LocalNearbyRadiusStorage } from './local-nearby-radius-storage';
import { SearchCompaniesUseCase } from './search-companies-use-case';
import { SetNearbyRadiusUseCase } from './set-nearby-radius-use-case';
import {
  FollowCompanyUseCase,
  GetFollowedCompanyIdsUseCase,
  GetLocalFollowedCompaniesUseCase,
  GetNearbyCompaniesUseCase,
  SyncFollowedCompaniesUseCase,
  UnfollowCompanyUseCase,
} from './use-cases';

export function createCatalogModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const companies = new HttpCompanyRepository(httpClient);
  const followedCompanies = new DeltaFollowedCompaniesRepository(httpClient, rowStore);
  const nearbyRadius = new LocalNearbyRadiusStorage(new AsyncStorageLocalStorage());
  return {
    getNearbyCompaniesUseCase: new GetNearbyCompaniesUseCase(companies),
    searchCompaniesUseCase: new SearchCompaniesUseCase(companies),
    getFollowedCompanyIdsUseCase: new GetFollowedCompanyIdsUseCase(companies),
    followCompanyUseCase: new FollowCompanyUseCase(companies),
    unfollowCompanyUseCase: new UnfollowCompanyUseCase(companies),
    getLocalFollowedCompaniesUseCase: new GetLocalFollowedCompaniesUseCase(followedCompanies),
    syncFollowedCompaniesUseCase: new SyncFollowedCompaniesUseCase(followedCompanies),
    getNearbyRadiusUseCase: new GetNearbyRadiusUseCase(nearbyRadius),
    setNearbyRadiusUseCase: new SetNearbyRadiusUseCase(nearbyRadius),
  };
}
