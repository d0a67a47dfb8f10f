import { withLike } from '#/modules/feed/overlays/with-like';

import type { DeltaMarkedPostsRepository } from './delta-marked-posts-repository';
import type { SavedPost } from './marked-post-schemas';

/** Keeps a like with the stored post, where it shows after a restart, before the server has it. */
export class ApplyLikeToSavedPostUseCase {
  constructor(private readonly savedPosts: DeltaMarkedPostsRepository<SavedPost>) {}

  execute(postId: string, likedByMe: boolean): Promise<void> {
    return this.savedPosts.patchLocal(postId, (post) => withLike(post, likedByMe));
  }
}
