import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';

export class HttpCompanyRepository {
  constructor(private readonly http: HttpClient) {}

  /** Of a private company the server makes a request, which `unfollow` takes back. */
  async follow(companyId: string): Promise<void> {
    await this.http.post(apiPath`/api/companies/${companyId}/follow`);
  }

  async unfollow(companyId: string): Promise<void> {
    await this.http.delete(apiPath`/api/companies/${companyId}/follow`);
  }
}
