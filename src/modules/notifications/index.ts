export { createNotificationsModule } from './create-notifications-module';
export type { InboxNotification } from './schemas';
export { sortNotifications } from './sort-notifications';
export { unreadCount } from './unread-count';
