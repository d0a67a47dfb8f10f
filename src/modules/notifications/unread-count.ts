import type { InboxNotification } from './schemas';

export function unreadCount(notifications: readonly InboxNotification[]): number {
  return notifications.filter(({ read }) => !read).length;
}
