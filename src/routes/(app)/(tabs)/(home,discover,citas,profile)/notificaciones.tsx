export { NotificationsScreen as default } from '#/features/consumers/notifications/notifications-screen';
