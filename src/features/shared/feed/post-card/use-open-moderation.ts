import { type ModerationTarget, useModerationStore } from '#/modules/moderation';

/** Gives what opens the sheet that reports something or mutes its company. */
export function useOpenModeration(): (target: ModerationTarget) => void {
  return useModerationStore(({ openSheet }) => openSheet);
}
