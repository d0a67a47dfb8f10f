import type { FeedCursor, FeedPage } from '#/modules/feed';

import type { HttpCompanyProfileRepository } from './http-company-profile-repository';
import type { CompanyPostsTab, CompanyProfile } from './schemas';

export class GetCompanyPostsUseCase {
  constructor(private readonly companies: HttpCompanyProfileRepository) {}

  /** A page as the feeds have them: the server leaves out the company, which is always the same. */
  async execute(
    company: CompanyProfile,
    cursor: FeedCursor | null,
    tab: CompanyPostsTab,
    asStaff: boolean,
  ): Promise<FeedPage> {
    const { posts, nextCursor } = await this.companies.getCompanyPosts(company.id, cursor, tab, asStaff);
    const ofCompany = {
      companyId: company.id,
      companyName: company.name,
      companySlug: company.slug,
      companyDescription: company.description,
      companyProfilePhotoBlobId: company.profilePhotoBlobId,
      companyContactWhatsApp: company.contactWhatsApp,
      companyWhatsAppMessage: company.whatsAppMessage,
    };
    return {
      posts: posts.map((post) => ({ ...post, ...ofCompany })),
      nextCursor,
      categories: null,
      companies: null,
      radiusKmApplied: null,
    };
  }
}
