import type { Infrastructure } from '#/core/infrastructure';

import { GetCompanyPostsUseCase } from './get-company-posts-use-case';
import { GetCompanyProfileUseCase } from './get-company-profile-use-case';
import { HttpCompanyProfileRepository } from './http-company-profile-repository';

export function createCompanyProfileModule({
  httpClient,
  staffHttpClient,
}: Pick<Infrastructure, 'httpClient' | 'staffHttpClient'>) {
  const companies = new HttpCompanyProfileRepository(httpClient, staffHttpClient);
  return {
    getCompanyProfileUseCase: new GetCompanyProfileUseCase(companies),
    getCompanyPostsUseCase: new GetCompanyPostsUseCase(companies),
  };
}
