/*
 * Fetches story groups over HTTP and checks each answer with ActiveStoriesSchema. Callers get the
 * bare list of groups, and an answer that the schema refuses rejects the promise.
 */
import type { HttpClient } from '#/core/http/http-client';

import { ActiveStoriesSchema, type StoryGroup } from './story-schemas';

export class HttpStoriesRepository {
  constructor(private readonly http: Pick<HttpClient, 'get'>) {}

  async getFollowingStories(): Promise<StoryGroup[]> {
    return ActiveStoriesSchema.parse(await this.http.get('/api/posts/stories/following')).groups;
  }

  async getActiveStories(companyIds: readonly string[]): Promise<StoryGroup[]> {
    const answer = await this.http.get('/api/posts/stories', { params: { companyIds } });
    return ActiveStoriesSchema.parse(answer).groups;
  }
}
