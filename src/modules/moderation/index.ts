export { createModerationModule } from './create-moderation-module';
