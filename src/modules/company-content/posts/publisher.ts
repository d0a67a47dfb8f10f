import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import type { HttpCompanyContentRepository } from '#/modules/company-content/http-company-content-repository';
import type { HttpCompanyProfileRepository } from '#/modules/company-profile';
import type { HttpStoriesRepository } from '#/modules/feed';

import type { CreatedPost, CreatePostRequest } from './post-schemas';

/** What the lists tell of a post or a story, which is enough to know it again. */
interface PublishedPost extends Pick<CreatedPost, 'id' | 'images'> {
  caption?: string | null;
}

/** Publishes a post or a story a single time: should the answer be lost, it is looked for. */
export class Publisher {
  constructor(
    private readonly content: HttpCompanyContentRepository,
    private readonly companies: HttpCompanyProfileRepository,
    private readonly stories: HttpStoriesRepository,
  ) {}

  publishOnce(companyId: string, request: CreatePostRequest, { otherIds }: LastTry): Promise<PublishedPost> {
    return saveNewRecord<PublishedPost>({
      otherIds,
      readAll: () => this.newest(companyId, request),
      isLike: ({ caption = null, images }) =>
        unixLines(caption) === unixLines(request.caption) && images.length === request.photos.length,
      create: () => this.content.createPost(companyId, request),
    });
  }

  private async newest(
    companyId: string,
    { visibleForHours, serviceId }: CreatePostRequest,
  ): Promise<PublishedPost[]> {
    if (visibleForHours !== null) {
      return (await this.stories.getActiveStories([companyId])).flatMap(({ stories }) => stories);
    }
    const tab = serviceId ? 'tagged' : 'posts';
    return (await this.companies.getCompanyPosts(companyId, null, tab, true)).posts;
  }
}

/** Forms end a text's lines in a way of their own. */
function unixLines(text: string | null): string | undefined {
  return text?.replaceAll('\r\n', '\n');
}
