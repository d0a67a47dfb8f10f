import type { CompanySummary } from './company-summary';
import type { HttpCompanyRepository } from './http-company-repository';

const MIN_SEARCH_LENGTH = 2;

export class SearchCompaniesUseCase {
  constructor(private readonly companies: HttpCompanyRepository) {}

  async execute(text: string): Promise<CompanySummary[]> {
    const name = text.trim();
    return name.length < MIN_SEARCH_LENGTH ? [] : this.companies.search(name);
  }
}
