import { create } from 'zustand';

/** What the consumer has changed on a post since the app started. */
export interface PostInteractionOverride {
  likedByMe?: boolean;
  savedByMe?: boolean;
}

interface PostInteractionsState {
  byPostId: Readonly<Record<string, PostInteractionOverride>>;
  /** Undefined: as the server has it. */
  setLike(postId: string, likedByMe: boolean | undefined): void;
  setSave(postId: string, savedByMe: boolean | undefined): void;
  reset(): void;
}

/** Likes and saves show everywhere at once, though the server hears of them later. */
export const usePostInteractionsStore = create<PostInteractionsState>()((set) => {
  const change = (postId: string, override: PostInteractionOverride) =>
    set(({ byPostId }) => ({ byPostId: { ...byPostId, [postId]: { ...byPostId[postId], ...override } } }));
  return {
    byPostId: {},
    setLike: (postId, likedByMe) => change(postId, { likedByMe }),
    setSave: (postId, savedByMe) => change(postId, { savedByMe }),
    reset: () => set({ byPostId: {} }),
  };
});
