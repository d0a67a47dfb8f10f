export { createNotificationsModule } from './create-notifications-module';
export type { InboxNotification } from './schemas';
export { NOTIFICATIONS_KEY, showAnswered } from './show-answered';
export { sortNotifications } from './sort-notifications';
export { unreadCount } from './unread-count';
