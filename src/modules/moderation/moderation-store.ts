import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import type { ModerationTarget } from './moderation-target';

/** What no list shows to the consumer, by ids. */
export interface HiddenContent {
  /** Posts and stories. */
  reportedPostIds: Readonly<Record<string, true>>;
  mutedCompanyIds: Readonly<Record<string, true>>;
}

interface ModerationState extends HiddenContent {
  /** What the open sheet asks about; null while it is closed. */
  sheetTarget: ModerationTarget | null;
  /** Adds them to those that are hidden already. */
  setReportedPostIds(ids: readonly string[]): void;
  /** Replaces all that were muted. */
  setMutedCompanyIds(ids: readonly string[]): void;
  hidePost(postId: string): void;
  setMuted(companyId: string, muted: boolean): void;
  openSheet(target: ModerationTarget): void;
  closeSheet(): void;
  reset(): void;
}

export const NOTHING_HIDDEN: HiddenContent = { reportedPostIds: {}, mutedCompanyIds: {} };

export const useModerationStore = create<ModerationState>()((set, get) => ({
  ...NOTHING_HIDDEN,
  sheetTarget: null,

  setReportedPostIds: (ids) =>
    set(({ reportedPostIds }) => ({ reportedPostIds: { ...reportedPostIds, ...idSet(ids) } })),

  setMutedCompanyIds: (ids) => set({ mutedCompanyIds: idSet(ids) }),

  hidePost: (postId) => get().setReportedPostIds([postId]),

  setMuted: (companyId, muted) =>
    set(({ mutedCompanyIds }) => {
      const { [companyId]: _, ...others } = mutedCompanyIds;
      return { mutedCompanyIds: muted ? { ...others, [companyId]: true } : others };
    }),

  openSheet: (sheetTarget) => set({ sheetTarget }),
  closeSheet: () => set({ sheetTarget: null }),

  reset: () => set({ ...NOTHING_HIDDEN, sheetTarget: null }),
}));

export function useHiddenContent(): HiddenContent {
  return useModerationStore(
    useShallow(({ reportedPostIds, mutedCompanyIds }) => ({ reportedPostIds, mutedCompanyIds })),
  );
}

function idSet(ids: readonly string[]): Record<string, true> {
  return Object.fromEntries(ids.map((id) => [id, true as const]));
}
