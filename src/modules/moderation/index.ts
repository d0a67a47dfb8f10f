export { createModerationModule } from './create-moderation-module';
export { type HiddenContent, NOTHING_HIDDEN, useHiddenContent, useModerationStore } from './moderation-store';
