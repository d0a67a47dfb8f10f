import { saveNewRecord } from '#/core/query/save-new-record';
import type { HttpCompanyContentRepository } from '#/modules/company-content/http-company-content-repository';
import type { HttpCompanyProfileRepository } from '#/modules/company-profile';
import type { HttpStoriesRepository } from '#/modules/posts';

import type { CreatedPost, CreatePostRequest } from './post-schemas';

/** When it is in doubt whether it was published: the ids of what was there before. */
export interface TriedPost {
  otherIds?: ReadonlySet<string>;
}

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

  async publishOnce(companyId: string, request: CreatePostRequest, tried: TriedPost): Promise<PublishedPost> {
    const newest = await this.newest(companyId, request);
    const otherIds = tried.otherIds ?? new Set(newest.map(({ id }) => id));
    const isIt = ({ id, caption = null, images }: PublishedPost) =>
      !otherIds.has(id) &&
      unixLines(caption) === unixLines(request.caption) &&
      images.length === request.photos.length;
    const publish = () =>
      saveNewRecord<PublishedPost>(
        () => this.content.createPost(companyId, request),
        async () => (await this.newest(companyId, request)).find(isIt),
        otherIds,
      );
    return newest.find(isIt) ?? publish();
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
