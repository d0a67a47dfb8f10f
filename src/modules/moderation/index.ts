export { type ContentReport, MAX_REPORT_DETAILS, REPORT_REASONS, type ReportReason } from './content-report';
export { createModerationModule } from './create-moderation-module';
export type { MutedCompany } from './delta-muted-companies-repository';
export { type HiddenContent, NOTHING_HIDDEN, useHiddenContent, useModerationStore } from './moderation-store';
export type { ModerationTarget } from './moderation-target';
export { mutedWithPending } from './muted-with-pending';
