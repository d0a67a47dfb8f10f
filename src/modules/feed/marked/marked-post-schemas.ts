import { z } from 'zod';

import { rowSchema } from '#/core/sync/row-schema';
import { FeedPostSchema } from '#/modules/feed/posts/post-schemas';

// Whatever else the server says of the mark: a post in the list has it.
const SavedPostSchema = FeedPostSchema.extend({ savedAt: z.string().nullable().default(null) }).transform(
  (post) => ({ ...post, savedByMe: true }),
);

const LikedPostSchema = z
  .object({ post: FeedPostSchema, likedAt: z.string() })
  .transform(({ post, likedAt }) => ({ ...post, likedByMe: true, likedAt }));

export type SavedPost = z.output<typeof SavedPostSchema>;
export type LikedPost = z.output<typeof LikedPostSchema>;

/** Their names carry a version: rows of another one are deleted. */
export const SAVED_POSTS = {
  name: 'saved-posts',
  version: 'v2',
  syncPath: '/api/posts/saved/sync',
  schema: rowSchema(SavedPostSchema, ({ id }) => id),
};
export const LIKED_POSTS = {
  name: 'liked-posts',
  version: 'v1',
  syncPath: '/api/posts/liked/sync',
  schema: rowSchema(LikedPostSchema, ({ post }) => post.id),
};
