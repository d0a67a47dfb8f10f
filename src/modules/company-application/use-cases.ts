import type { HttpCompanyApplicationRepository } from './http-company-application-repository';

export class GetMyCompanyApplicationUseCase {
  constructor(private readonly applications: HttpCompanyApplicationRepository) {}

  execute() {
    return this.applications.getMine();
  }
}

export class GetBusinessCategoriesUseCase {
  constructor(private readonly applications: HttpCompanyApplicationRepository) {}

  execute() {
    return this.applications.getCategories();
  }
}
