import type { GeoCell } from '#/modules/feed';

import type { CompanySummary } from './company-summary';
import type {
  DeltaFollowedCompaniesRepository,
  FollowedCompany,
} from './delta-followed-companies-repository';
import type { HttpCompanyRepository } from './http-company-repository';

export class GetNearbyCompaniesUseCase {
  constructor(private readonly companies: HttpCompanyRepository) {}

  execute(cell: GeoCell, radiusKm: number): Promise<CompanySummary[]> {
    return this.companies.getNearby(cell, radiusKm);
  }
}

export class GetFollowedCompanyIdsUseCase {
  constructor(private readonly companies: HttpCompanyRepository) {}

  execute(): Promise<string[]> {
    return this.companies.getFollowedCompanyIds();
  }
}

export class FollowCompanyUseCase {
  constructor(private readonly companies: HttpCompanyRepository) {}

  execute(companyId: string): Promise<void> {
    return this.companies.follow(companyId);
  }
}

export class UnfollowCompanyUseCase {
  constructor(private readonly companies: HttpCompanyRepository) {}

  execute(companyId: string): Promise<void> {
    return this.companies.unfollow(companyId);
  }
}

export class GetLocalFollowedCompaniesUseCase {
  constructor(private readonly companies: DeltaFollowedCompaniesRepository) {}

  execute(): Promise<FollowedCompany[]> {
    return this.companies.getLocal();
  }
}

export class SyncFollowedCompaniesUseCase {
  constructor(private readonly companies: DeltaFollowedCompaniesRepository) {}

  execute(): Promise<FollowedCompany[]> {
    return this.companies.sync();
  }
}
