import { compareTexts } from '#/core/compare-texts';

import type { LikedPost, SavedPost } from './marked-post-schemas';

/** Those saved last first. */
export function sortSavedPosts(posts: readonly SavedPost[]): SavedPost[] {
  const savedAt = (post: SavedPost) => post.savedAt ?? post.createdAt;
  return [...posts].sort((a, b) => compareTexts(savedAt(b), savedAt(a)));
}

/** Those liked last first. */
export function sortLikedPosts(posts: readonly LikedPost[]): LikedPost[] {
  return [...posts].sort((a, b) => compareTexts(b.likedAt, a.likedAt));
}
