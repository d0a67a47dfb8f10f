import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { companyWith } from '../companies';
import { firstPosts } from '../first-posts';
import type { Mark } from '../marks';
import { Cursor, maySeePosts, pageOf, postSeenBy, toPostRow, toSinglePost } from '../posts';
import { languageOf, worldIn } from '../reader';
import type { Post } from '../records';

declare module '../world' {
  interface World {
    /** Stories are among them. */
    posts: Post[];
    /** Each time that somebody saw one. */
    postViews: Mark[];
  }
}

const ListQuery = z.object({
  companyId: z.string(),
  tab: z.enum(['posts', 'tagged']),
  cursorCreatedAt: z.string().optional(),
  cursorId: z.string().optional(),
});
const Views = z.object({ postIds: z.array(z.string()).min(1).max(20) });

export const addPosts: Area = (api, world, sessions) => {
  world.posts = firstPosts(world);
  world.postViews = [];

  /** A shared post opens for anybody. */
  api.get<{ Params: { id: string } }>('/api/posts/:id', async (request) => {
    const viewer = sessions.sender(request);
    const post = postSeenBy(viewer, request.params.id, world);
    return toSinglePost(post, viewer, worldIn(languageOf(request), world));
  });

  /** What a company's profile shows: all that stays, or only its artists' works. */
  api.get('/api/posts', async (request) => {
    const viewer = sessions.sender(request);
    if (!viewer) throw new ApiError(401);
    const { companyId, tab, cursorCreatedAt, cursorId } = ListQuery.parse(request.query);
    const company = companyWith(companyId, world);
    const isOwn = sessions.actingCompany(request) === company;
    if (!isOwn && !maySeePosts(company, viewer, world)) throw new ApiError(403, 'PRIVATE_COMPANY');
    const { page, nextCursor } = pageOf(
      world.posts.filter(
        (post) =>
          post.companyId === companyId &&
          !post.expiresAt &&
          (isOwn || !post.isHidden) &&
          (tab === 'posts' || post.employeeId),
      ),
      cursorId ? Cursor.parse({ createdAt: cursorCreatedAt, id: cursorId }) : null,
    );
    const told = companyWith(companyId, worldIn(languageOf(request), world));
    const posts = page.map((post) => ({
      ...toPostRow(post, told, viewer, world),
      hidden: post.isHidden,
    }));
    return { posts, nextCursor };
  });

  api.post('/api/posts/views', async (request, reply) => {
    const { id: personId } = sessions.consumer(request);
    const at = world.now();
    world.postViews.push(...Views.parse(request.body).postIds.map((id) => ({ personId, id, at })));
    return reply.code(204).send();
  });
};
