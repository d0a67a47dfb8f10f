import type { ModerationTarget } from './moderation-target';

/** In the order in which they are offered, which also numbers them for the server. */
export const REPORT_REASONS = ['spam', 'inappropriate', 'misleading', 'other'] as const;

export type ReportReason = (typeof REPORT_REASONS)[number];

export const MAX_REPORT_DETAILS = 1000;

export interface ContentReport {
  target: ModerationTarget;
  reason: ReportReason;
  details: string | null;
}

export function toReportRequest({ target, reason, details }: ContentReport) {
  return {
    postId: target.kind === 'post' ? target.postId : null,
    companyId: target.kind === 'company' ? target.companyId : null,
    reason: REPORT_REASONS.indexOf(reason),
    details: details?.trim() || null,
  };
}
