import type { Infrastructure } from '#/core/infrastructure';

import { HttpCompanyApplicationRepository } from './http-company-application-repository';
import { SubmitCompanyApplicationUseCase } from './submit-company-application-use-case';
import { GetBusinessCategoriesUseCase, GetMyCompanyApplicationUseCase } from './use-cases';

export function createCompanyApplicationModule({ httpClient }: Pick<Infrastructure, 'httpClient'>) {
  const applications = new HttpCompanyApplicationRepository(httpClient);
  return {
    getMyCompanyApplicationUseCase: new GetMyCompanyApplicationUseCase(applications),
    getBusinessCategoriesUseCase: new GetBusinessCategoriesUseCase(applications),
    submitCompanyApplicationUseCase: new SubmitCompanyApplicationUseCase(applications),
  };
}
