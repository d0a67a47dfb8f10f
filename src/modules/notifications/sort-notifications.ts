import type { InboxNotification } from './schemas';

/** Newest first. */
export function sortNotifications(notifications: readonly InboxNotification[]): InboxNotification[] {
  return [...notifications].sort((a, b) => {
    if (a.createdAt === b.createdAt) return a.id < b.id ? 1 : -1;
    return a.createdAt < b.createdAt ? 1 : -1;
  });
}
