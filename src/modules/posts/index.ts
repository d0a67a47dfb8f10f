export { createFeedModule } from './create-feed-module';
export { categoryLabel } from './feed/category-label';
export { type FeedScope, feedScopeKey, type GeoCell } from './feed/feed-scope';
export { PostNotFoundError } from './feed/http-post-feed-repository';
export { type FeedCategory, type FeedCursor, FeedCursorSchema, type FeedPage } from './feed/page-schema';
export type { PostMetrics } from './feed/post-metrics';
export { type FeedPost, postCore } from './feed/post-schemas';
export { sharePages } from './feed/share-pages';
export { sortLikedPosts, sortSavedPosts } from './marked/sort-marked-posts';
export {
  applyInteractionOverride,
  applyInteractionOverrides,
  selectPagesWithOverrides,
  withoutHidden,
} from './overlays/apply-interaction-overrides';
export { usePostInteractionsStore } from './overlays/post-interactions-store';
export { HttpStoriesRepository } from './stories/http-stories-repository';
export { hasUnseen, resumePoint, type StorySeenMark } from './stories/seen-marks';
export { sortGroups } from './stories/sort-groups';
export type { StoryGroup } from './stories/story-schemas';
export { type StorySlide, storySlides } from './stories/story-slides';
export { withoutHiddenStories } from './stories/without-hidden-stories';
