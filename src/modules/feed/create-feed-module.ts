import type { Infrastructure } from '#/core/infrastructure';

import { ApplyLikeToSavedPostUseCase } from './marked/apply-like-to-saved-post-use-case';
import { DeltaMarkedPostsRepository } from './marked/delta-marked-posts-repository';
import { LIKED_POSTS, SAVED_POSTS } from './marked/marked-post-schemas';
import { HttpPostFeedRepository } from './posts/http-post-feed-repository';
import { HttpStoriesRepository } from './stories/http-stories-repository';
import { MarkStorySeenUseCase } from './stories/mark-story-seen-use-case';
import { RowStoreSeenStoriesRepository } from './stories/row-store-seen-stories-repository';
import {
  GetActiveStoriesUseCase,
  GetFeedPageUseCase,
  GetFollowingStoriesUseCase,
  GetLocalLikedPostsUseCase,
  GetLocalSavedPostsUseCase,
  GetPostUseCase,
  GetSeenStoriesUseCase,
  LikePostUseCase,
  SavePostUseCase,
  SyncLikedPostsUseCase,
  SyncSavedPostsUseCase,
  UnlikePostUseCase,
  UnsavePostUseCase,
} from './use-cases';
import { RecordPostViewsUseCase } from './views/record-post-views-use-case';

export function createFeedModule({
  httpClient,
  rowStore,
  appLanguage,
}: Pick<Infrastructure, 'httpClient' | 'rowStore' | 'appLanguage'>) {
  const posts = new HttpPostFeedRepository(httpClient);
  const savedPosts = new DeltaMarkedPostsRepository(httpClient, rowStore, appLanguage, SAVED_POSTS);
  const likedPosts = new DeltaMarkedPostsRepository(httpClient, rowStore, appLanguage, LIKED_POSTS);
  const stories = new HttpStoriesRepository(httpClient);
  const seenStories = new RowStoreSeenStoriesRepository(rowStore);
  return {
    getFeedPageUseCase: new GetFeedPageUseCase(posts),
    getPostUseCase: new GetPostUseCase(posts),
    likePostUseCase: new LikePostUseCase(posts),
    unlikePostUseCase: new UnlikePostUseCase(posts),
    savePostUseCase: new SavePostUseCase(posts),
    unsavePostUseCase: new UnsavePostUseCase(posts),
    getLocalSavedPostsUseCase: new GetLocalSavedPostsUseCase(savedPosts),
    syncSavedPostsUseCase: new SyncSavedPostsUseCase(savedPosts),
    applyLikeToSavedPostUseCase: new ApplyLikeToSavedPostUseCase(savedPosts),
    getLocalLikedPostsUseCase: new GetLocalLikedPostsUseCase(likedPosts),
    syncLikedPostsUseCase: new SyncLikedPostsUseCase(likedPosts),
    recordPostViewsUseCase: new RecordPostViewsUseCase(posts),
    getFollowingStoriesUseCase: new GetFollowingStoriesUseCase(stories),
    getActiveStoriesUseCase: new GetActiveStoriesUseCase(stories),
    getSeenStoriesUseCase: new GetSeenStoriesUseCase(seenStories),
    markStorySeenUseCase: new MarkStorySeenUseCase(seenStories),
  };
}
