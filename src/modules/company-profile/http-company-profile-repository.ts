import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import type { StaffHttpClient } from '#/core/http/staff-http-client';
import type { FeedCursor } from '#/modules/feed';

import {
  type CompanyPostsPage,
  CompanyPostsPageSchema,
  type CompanyPostsTab,
  type CompanyProfile,
  CompanyProfileSchema,
} from './schemas';

export class HttpCompanyProfileRepository {
  constructor(
    private readonly http: HttpClient,
    private readonly staffHttp: StaffHttpClient,
  ) {}

  async getProfile(slug: string): Promise<CompanyProfile> {
    const answer = await this.http.get(apiPath`/api/companies/${slug}/profile`, { verify: true });
    return CompanyProfileSchema.parse(answer);
  }

  /** Its staff also get the posts that the company has hidden. */
  async getCompanyPosts(
    companyId: string,
    cursor: FeedCursor | null,
    tab: CompanyPostsTab,
    asStaff: boolean,
  ): Promise<CompanyPostsPage> {
    const params = {
      companyId,
      cursorCreatedAt: cursor?.createdAt,
      cursorId: cursor?.id,
      // Stories come by themselves.
      permanentOnly: true,
      tab,
    };
    const answer = asStaff
      ? await this.staffHttp.get('/api/posts', { params, companyId })
      : await this.http.get('/api/posts', { params });
    return CompanyPostsPageSchema.parse(answer);
  }
}
