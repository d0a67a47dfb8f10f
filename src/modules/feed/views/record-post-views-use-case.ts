import { localDataGeneration } from '#/core/data-generation';

import type { HttpPostFeedRepository } from '#/modules/feed/posts/http-post-feed-repository';
import { ViewBatcher } from './view-batcher';

/** Tells the server which posts somebody has seen. Never fails: what doesn't arrive goes out again later. */
export class RecordPostViewsUseCase {
  private generation = localDataGeneration();
  private batcher = new ViewBatcher();

  constructor(private readonly posts: Pick<HttpPostFeedRepository, 'recordViews'>) {}

  async seen(postId: string, now = Date.now()): Promise<void> {
    const batcher = this.batcherOfPerson();
    await this.send(batcher, batcher.seen(postId, now));
  }

  async flush(now = Date.now()): Promise<void> {
    const batcher = this.batcherOfPerson();
    await this.send(batcher, batcher.flush(now));
  }

  /** What one person has seen is neither sent nor counted for the next. */
  private batcherOfPerson(): ViewBatcher {
    if (this.generation !== localDataGeneration()) {
      this.generation = localDataGeneration();
      this.batcher = new ViewBatcher();
    }
    return this.batcher;
  }

  private async send(batcher: ViewBatcher, batch: string[] | null): Promise<void> {
    if (batch) await this.posts.recordViews(batch).catch(() => batcher.failed(batch));
  }
}
