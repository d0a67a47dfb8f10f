import { settleRepeatable } from '#/core/query/settle-write';

import type { ContentReport } from './content-report';
import type { HttpModerationRepository } from './http-moderation-repository';
import type { RowStoreReportedPostsRepository } from './row-store-reported-posts-repository';

export class ReportContentUseCase {
  constructor(
    private readonly moderation: HttpModerationRepository,
    private readonly reportedPosts: RowStoreReportedPostsRepository,
  ) {}

  async execute(report: ContentReport): Promise<void> {
    // Nobody can look whether it came through, and to hear the same twice does the server no harm.
    await settleRepeatable(() => this.moderation.report(report));
    const { target } = report;
    if (target.kind === 'post') await this.reportedPosts.add(target.postId);
  }
}
