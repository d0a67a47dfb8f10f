import type { FeedPost } from '#/modules/feed/posts/post-schemas';

/** The post as it is once the consumer likes it, or no longer does: the very same where it is so already. */
export function withLike<Post extends Pick<FeedPost, 'likedByMe' | 'likeCount'>>(
  post: Post,
  likedByMe: boolean,
): Post {
  if (post.likedByMe === likedByMe) return post;
  return { ...post, likedByMe, likeCount: Math.max(0, post.likeCount + (likedByMe ? 1 : -1)) };
}
