import { z } from 'zod';

import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { readableList } from '#/core/sync/readable-list';
import type { GeoCell } from '#/modules/feed';

import { type CompanySummary, CompanySummarySchema } from './company-summary';
import { geoCellCenter } from './place/geo-cell';

const CompanyListSchema = readableList('companies', CompanySummarySchema);
const CompanyIdsSchema = z.array(z.string());

export class HttpCompanyRepository {
  constructor(private readonly http: HttpClient) {}

  /** Takes a cell, so that nobody's own position can be sent. */
  async getNearby(cell: GeoCell, radiusKm: number): Promise<CompanySummary[]> {
    const params = { ...geoCellCenter(cell), radiusKm };
    return CompanyListSchema.parse(await this.http.get('/api/companies', { params }));
  }

  async search(name: string): Promise<CompanySummary[]> {
    return CompanyListSchema.parse(await this.http.get('/api/companies/search', { params: { name } }));
  }

  async getFollowedCompanyIds(): Promise<string[]> {
    return CompanyIdsSchema.parse(await this.http.get('/api/companies/followed'));
  }

  /** Of a private company the server makes a request, which `unfollow` takes back. */
  async follow(companyId: string): Promise<void> {
    await this.http.post(apiPath`/api/companies/${companyId}/follow`);
  }

  async unfollow(companyId: string): Promise<void> {
    await this.http.delete(apiPath`/api/companies/${companyId}/follow`);
  }
}
