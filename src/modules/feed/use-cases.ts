/*
 * Gives each feed action a class whose single execute method hands the call to a repository and
 * returns its promise as it is. Posts, likes and saves go to the HTTP feed repository, the marked
 * lists to their delta repositories, and stories to HTTP or to the marks kept on the device. No
 * class here holds state of its own, retries or catches, so a repository's failure reaches the
 * caller unchanged.
 */
import type { DeltaMarkedPostsRepository } from './marked/delta-marked-posts-repository';
import type { LikedPost, SavedPost } from './marked/marked-post-schemas';
import type { FeedPageRequest, HttpPostFeedRepository } from './posts/http-post-feed-repository';
import type { FeedPage } from './posts/page-schema';
import type { FeedPost } from './posts/post-schemas';
import type { HttpStoriesRepository } from './stories/http-stories-repository';
import type { RowStoreSeenStoriesRepository } from './stories/row-store-seen-stories-repository';
import type { StorySeenMark } from './stories/seen-marks';
import type { StoryGroup } from './stories/story-schemas';

export class GetFeedPageUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(request: FeedPageRequest): Promise<FeedPage> {
    return this.posts.getFeedPage(request);
  }
}

export class GetPostUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(postId: string): Promise<FeedPost> {
    return this.posts.getPost(postId);
  }
}

/**
 * Resolves with nothing, so a caller that shows the count or the heart has to update them by
 * itself.
 */
export class LikePostUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(postId: string): Promise<void> {
    return this.posts.like(postId);
  }
}

export class UnlikePostUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(postId: string): Promise<void> {
    return this.posts.unlike(postId);
  }
}

export class SavePostUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(postId: string): Promise<void> {
    return this.posts.save(postId);
  }
}

export class UnsavePostUseCase {
  constructor(private readonly posts: HttpPostFeedRepository) {}

  execute(postId: string): Promise<void> {
    return this.posts.unsave(postId);
  }
}

/**
 * Shares its kind of repository with SyncSavedPostsUseCase: this one asks for the local list, that
 * one for a sync, and both give a whole list of saved posts.
 */
export class GetLocalSavedPostsUseCase {
  constructor(private readonly savedPosts: DeltaMarkedPostsRepository<SavedPost>) {}

  execute(): Promise<SavedPost[]> {
    return this.savedPosts.getLocal();
  }
}

export class SyncSavedPostsUseCase {
  constructor(private readonly savedPosts: DeltaMarkedPostsRepository<SavedPost>) {}

  execute(): Promise<SavedPost[]> {
    return this.savedPosts.sync();
  }
}

export class GetLocalLikedPostsUseCase {
  constructor(private readonly likedPosts: DeltaMarkedPostsRepository<LikedPost>) {}

  execute(): Promise<LikedPost[]> {
    return this.likedPosts.getLocal();
  }
}

export class SyncLikedPostsUseCase {
  constructor(private readonly likedPosts: DeltaMarkedPostsRepository<LikedPost>) {}

  execute(): Promise<LikedPost[]> {
    return this.likedPosts.sync();
  }
}

export class GetFollowingStoriesUseCase {
  constructor(private readonly stories: HttpStoriesRepository) {}

  execute(): Promise<StoryGroup[]> {
    return this.stories.getFollowingStories();
  }
}

export class GetActiveStoriesUseCase {
  constructor(private readonly stories: HttpStoriesRepository) {}

  execute(companyIds: readonly string[]): Promise<StoryGroup[]> {
    return this.stories.getActiveStories(companyIds);
  }
}

/**
 * The reading side of MarkStorySeenUseCase. A company without a readable mark has no entry,
 * although the type doesn't say so; resumePoint takes the missing mark as nothing seen and starts
 * at slide 0.
 */
export class GetSeenStoriesUseCase {
  constructor(private readonly seen: RowStoreSeenStoriesRepository) {}

  execute(): Promise<Record<string, StorySeenMark>> {
    return this.seen.getSeen();
  }
}
