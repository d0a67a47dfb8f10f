import type { HttpCompanyContentRepository } from '#/modules/company-content/http-company-content-repository';
import type { PostMetrics } from '#/modules/feed';

/** What the server tells at once. */
const MAX_POSTS = 100;

export class GetPostMetricsUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  /** By the posts' ids. What the server leaves out has none. */
  async execute(companyId: string, postIds: readonly string[]): Promise<Map<string, PostMetrics>> {
    const ids = [...new Set(postIds)];
    const metrics = new Map<string, PostMetrics>();
    for (let start = 0; start < ids.length; start += MAX_POSTS) {
      const part = await this.content.getPostMetrics(companyId, ids.slice(start, start + MAX_POSTS));
      for (const ofPost of part) metrics.set(ofPost.postId, ofPost);
    }
    return metrics;
  }
}
