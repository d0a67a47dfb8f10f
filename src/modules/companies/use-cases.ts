import type { HttpCompanyRepository } from './http-company-repository';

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
