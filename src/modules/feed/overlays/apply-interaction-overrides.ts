import type { InfiniteData } from '@tanstack/react-query';

import type { FeedPage } from '#/modules/feed/posts/page-schema';
import type { FeedPost } from '#/modules/feed/posts/post-schemas';
import type { HiddenContent } from '#/modules/moderation';

import type { PostInteractionOverride } from './post-interactions-store';
import { withLike } from './with-like';

/*
 * What is shown of the server's posts. Whatever stays as it was is the very same object, a post, a list or a page, so
 * that only what changed is drawn again.
 */

type Overrides = Readonly<Record<string, PostInteractionOverride>>;

export function applyInteractionOverride<Post extends FeedPost>(
  post: Post,
  { likedByMe = post.likedByMe, savedByMe = post.savedByMe }: PostInteractionOverride = {},
): Post {
  const shown = withLike(post, likedByMe);
  return shown.savedByMe === savedByMe ? shown : { ...shown, savedByMe };
}

/** Without what the consumer reported, and without the companies that they muted. */
export function withoutHidden<Post extends FeedPost>(
  posts: Post[],
  { reportedPostIds, mutedCompanyIds }: HiddenContent,
): Post[] {
  const shown = posts.filter(({ id, companyId }) => !reportedPostIds[id] && !mutedCompanyIds[companyId]);
  return shown.length === posts.length ? posts : shown;
}

export function applyInteractionOverrides<Post extends FeedPost>(
  posts: Post[],
  overrides: Overrides,
  hidden: HiddenContent,
): Post[] {
  return mapKeeping(withoutHidden(posts, hidden), (post) =>
    applyInteractionOverride(post, overrides[post.id]),
  );
}

export function selectPagesWithOverrides<Param>(
  data: InfiniteData<FeedPage, Param>,
  overrides: Overrides,
  hidden: HiddenContent,
): InfiniteData<FeedPage, Param> {
  const pages = mapKeeping(data.pages, (page) => {
    const posts = applyInteractionOverrides(page.posts, overrides, hidden);
    return posts === page.posts ? page : { ...page, posts };
  });
  return pages === data.pages ? data : { ...data, pages };
}

function mapKeeping<Item>(items: Item[], change: (item: Item) => Item): Item[] {
  const changed = items.map(change);
  return changed.every((item, index) => item === items[index]) ? items : changed;
}
