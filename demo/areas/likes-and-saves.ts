import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { Language } from '../../src/core/texts/language';
import type { Area } from '../area';
import { trackChanges } from '../changes';
import { addMark, type Mark, marksOf, removeMark } from '../marks';
import { isSeenBy, postSeenBy, toSinglePost } from '../posts';
import { languageOf, worldIn } from '../reader';
import type { Person } from '../records';
import { hoursAgo } from '../schedule';

declare module '../world' {
  interface World {
    likedPosts: Mark[];
    savedPosts: Mark[];
  }
}

const TOGGLES = [
  ['/api/posts/:id/like', 'likedPosts'],
  ['/api/posts/:id/save', 'savedPosts'],
] as const;

const SyncBody = z.object({ knownIds: z.array(z.string()), since: z.string().nullable() });

type PostRequest = FastifyRequest<{ Params: { id: string } }>;

export const addLikesAndSaves: Area = (api, world, sessions) => {
  const changesOf = trackChanges(world.now);
  const followed = new Set(world.followedCompanies.map(({ id }) => id));
  const seen = world.posts.filter(
    ({ companyId, isHidden, expiresAt }) => followed.has(companyId) && !isHidden && !expiresAt,
  );
  const anasMarks = (nth: number) =>
    seen
      .filter((_, index) => index % nth === 2)
      .map(({ id }, index) => ({ personId: 'ana', id, at: hoursAgo(9 + index * 31) }));
  world.likedPosts = anasMarks(9);
  world.savedPosts = anasMarks(20);

  for (const [path, list] of TOGGLES) {
    api.post(path, async (request: PostRequest, reply) => {
      const person = sessions.consumer(request);
      const { id } = postSeenBy(person, request.params.id, world);
      addMark(world[list], { personId: person.id, id, at: world.now() });
      return reply.code(204).send();
    });

    api.delete(path, async (request: PostRequest, reply) => {
      removeMark(world[list], { personId: sessions.consumer(request).id, id: request.params.id });
      return reply.code(204).send();
    });
  }

  api.post('/api/posts/saved/sync', async (request) => {
    const person = sessions.consumer(request);
    const language = languageOf(request);
    const posts = postsMarked(person, 'savedPosts', language).map(({ post, at }) => ({
      ...post,
      savedAt: at,
    }));
    return {
      ...changesOf(`${person.id}/saved/${language}`, posts, ({ id }) => id, SyncBody.parse(request.body)),
      syncedAt: world.now(),
    };
  });

  api.post('/api/posts/liked/sync', async (request) => {
    const person = sessions.consumer(request);
    const language = languageOf(request);
    const posts = postsMarked(person, 'likedPosts', language).map(({ post, at }) => ({ post, likedAt: at }));
    return {
      ...changesOf(
        `${person.id}/liked/${language}`,
        posts,
        ({ post }) => post.id,
        SyncBody.parse(request.body),
      ),
      syncedAt: world.now(),
    };
  });

  /** Those that can still be seen. */
  function postsMarked(person: Person, list: 'likedPosts' | 'savedPosts', language: Language) {
    const told = worldIn(language, world);
    const marks = new Map(marksOf(world[list], person.id).map(({ id, at }) => [id, at]));
    return world.posts
      .filter((post) => marks.has(post.id) && isSeenBy(person, post, world))
      .map((post) => ({ post: toSinglePost(post, person, told), at: marks.get(post.id)! }));
  }
};
