import { type InfiniteData, replaceEqualDeep } from '@tanstack/react-query';

import type { FeedPost } from './post-schemas';

type PostPages = InfiniteData<{ posts: FeedPost[] }>;

/**
 * Keeps the objects that are shown for whatever is still the same, so that only what changed is drawn again. A post is
 * told by its id: told by its place, all posts would be new after one that was added above or a page that went.
 */
export function sharePages(shown: unknown, next: unknown): unknown {
  const before = shown as PostPages | undefined;
  const after = next as PostPages;
  if (!before) return after;
  const shownById = new Map(before.pages.flatMap(({ posts }) => posts.map((post) => [post.id, post])));
  const pages = after.pages.map((page, index) => {
    if (before.pages.includes(page)) return page;
    const posts = page.posts.map((post) => replaceEqualDeep(shownById.get(post.id), post));
    return keepIfEqual(before.pages[index], { ...page, posts });
  });
  return keepIfEqual(before, { ...after, pages });
}

function keepIfEqual<Value>(shown: Value | undefined, next: Value): Value {
  return replaceEqualDeep(shown, next) === shown ? (shown as Value) : next;
}
