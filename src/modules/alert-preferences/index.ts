export { createAlertPreferencesModule } from './create-alert-preferences-module';
export { applyChange, groupByCategory, hasUnavailableChannel, visibleChannels } from './rules';
export type { AlertChannel, AlertPreference, AlertPreferenceChange } from './types';
