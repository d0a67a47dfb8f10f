import type { InboxNotification } from '#/modules/notifications';

/** Where a tapped notification leads. */
export type NotificationTarget =
  | { kind: 'message'; id: string }
  | { kind: 'visit'; id: string }
  | { kind: 'post'; id: string }
  | { kind: 'follow-requests'; companyId: string }
  | { kind: 'company'; slug: string }
  | { kind: 'profile' }
  | { kind: 'settings' };

export function notificationTarget({
  id,
  type,
  bookingGroupId,
  postId,
  companyId,
  companySlug,
}: InboxNotification): NotificationTarget | null {
  if (type === 'ServiceEvent') return { kind: 'message', id };
  if (bookingGroupId) return { kind: 'visit', id: bookingGroupId };
  if (postId) return { kind: 'post', id: postId };
  if (type === 'FollowRequested' && companyId) return { kind: 'follow-requests', companyId };
  if (type === 'FollowAccepted' && companySlug) return { kind: 'company', slug: companySlug };
  if (type === 'CompanyApplicationApproved') return { kind: 'profile' };
  if (type === 'CompanyApplicationRejected') return { kind: 'settings' };
  return null;
}
