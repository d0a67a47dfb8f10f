export { createPushModule } from './create-push-module';
export { createNotificationRouter } from './notification-router';
