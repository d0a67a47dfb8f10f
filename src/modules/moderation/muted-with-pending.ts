import type { PendingAction } from '#/core/pending-actions/pending-actions-queue';

/** The companies that are muted once the server has heard of what still waits in the queue. */
export function mutedWithPending(
  mutedIds: readonly string[],
  pending: readonly Pick<PendingAction, 'kind' | 'targetId' | 'on'>[],
): string[] {
  const muted = new Set(mutedIds);
  for (const { kind, targetId, on } of pending) {
    if (kind !== 'mute') continue;
    if (on) muted.add(targetId);
    else muted.delete(targetId);
  }
  return [...muted];
}
