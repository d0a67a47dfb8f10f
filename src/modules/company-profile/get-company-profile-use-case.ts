import type { HttpCompanyProfileRepository } from './http-company-profile-repository';
import type { CompanyProfile } from './schemas';

export class GetCompanyProfileUseCase {
  constructor(private readonly companies: HttpCompanyProfileRepository) {}

  execute(slug: string): Promise<CompanyProfile> {
    return this.companies.getProfile(slug);
  }
}
