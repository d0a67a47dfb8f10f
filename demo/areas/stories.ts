import { z } from 'zod';

import { compareTexts } from '../../src/core/compare-texts';
import type { Area } from '../area';
import { companyWith } from '../companies';
import { marksOf } from '../marks';
import { isRunning, maySeePosts, postsFor } from '../posts';
import type { Company, Post } from '../records';

const Query = z.object({ companyIds: z.union([z.string().transform((id) => [id]), z.array(z.string())]) });

/** Those that have not ended. */
export const addStories: Area = (api, world, sessions) => {
  api.get('/api/posts/stories/following', async (request) => {
    const person = sessions.consumer(request);
    const followed = marksOf(world.followedCompanies, person.id).map(({ id }) => companyWith(id, world));
    return groupByCompany(followed, postsFor(person, followed, world));
  });

  /** Whoever asks for a company's own sees them though it is muted. */
  api.get('/api/posts/stories', async (request) => {
    const viewer = sessions.consumer(request);
    const companies = Query.parse(request.query)
      .companyIds.map((id) => companyWith(id, world))
      .filter((company) => maySeePosts(company, viewer, world));
    return groupByCompany(
      companies,
      world.posts.filter((post) => !post.isHidden && isRunning(post)),
    );
  });
};

function groupByCompany(companies: readonly Company[], posts: readonly Post[]) {
  const stories = posts.filter(({ expiresAt }) => expiresAt);
  const groups = companies.map(({ id, name, slug, photoBlobId }) => ({
    companyId: id,
    companyName: name,
    companySlug: slug,
    companyProfilePhotoBlobId: photoBlobId,
    stories: stories
      .filter(({ companyId }) => companyId === id)
      .sort((a, b) => compareTexts(a.createdAt, b.createdAt))
      .map((story) => ({
        id: story.id,
        createdAt: story.createdAt,
        expiresAt: story.expiresAt,
        images: story.images,
      })),
  }));
  return { groups: groups.filter((group) => group.stories.length > 0) };
}
