import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';

import type { FeedScope } from './feed-scope';
import { type FeedCursor, type FeedPage, FeedPageSchema } from './page-schema';
import { type FeedPost, FeedPostSchema } from './post-schemas';

export interface FeedPageRequest {
  scope: FeedScope;
  categoryId: string | null;
  /** Null for the first page. */
  cursor: FeedCursor | null;
}

/** The post is gone, or never was. */
export class PostNotFoundError extends Error {
  override readonly name = 'PostNotFoundError';

  constructor() {
    super('PostNotFound');
  }
}

export class HttpPostFeedRepository {
  constructor(private readonly http: Pick<HttpClient, 'get' | 'post' | 'delete'>) {}

  async getFeedPage({ scope, categoryId, cursor }: FeedPageRequest): Promise<FeedPage> {
    const from = cursor && { createdAt: cursor.createdAt, id: cursor.id };
    const { kind, ...place } = scope;
    const body = { ...place, categoryId, cursor: from };
    return FeedPageSchema.parse(await this.http.post(`/api/posts/${kind}`, body, { reads: true }));
  }

  async getPost(postId: string): Promise<FeedPost> {
    try {
      return FeedPostSchema.parse(await this.http.get(apiPath`/api/posts/${postId}`));
    } catch (error) {
      const isGone = error instanceof HttpError && [400, 404].includes(error.status);
      throw isGone ? new PostNotFoundError() : error;
    }
  }

  async like(postId: string): Promise<void> {
    await this.http.post(apiPath`/api/posts/${postId}/like`);
  }

  async unlike(postId: string): Promise<void> {
    await this.http.delete(apiPath`/api/posts/${postId}/like`);
  }

  async save(postId: string): Promise<void> {
    await this.http.post(apiPath`/api/posts/${postId}/save`);
  }

  async unsave(postId: string): Promise<void> {
    await this.http.delete(apiPath`/api/posts/${postId}/save`);
  }

  async recordViews(postIds: readonly string[]): Promise<void> {
    // No screen waits for the counts: syncs go on as if nothing had changed.
    await this.http.post('/api/posts/views', { postIds }, { reads: true });
  }
}
