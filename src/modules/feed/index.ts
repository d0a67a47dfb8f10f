export { createFeedModule } from './create-feed-module';
export { categoryLabel } from './posts/category-label';
export { type FeedScope, feedScopeKey, type GeoCell } from './posts/feed-scope';
export { PostNotFoundError } from './posts/http-post-feed-repository';
export { type FeedCategory, type FeedCursor, FeedCursorSchema, type FeedPage } from './posts/page-schema';
export type { PostMetrics } from './posts/post-metrics';
export { type FeedPost, postCore } from './posts/post-schemas';
export { sharePages } from './posts/share-pages';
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
