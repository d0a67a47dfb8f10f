import type { InboxNotification } from '#/modules/notifications';

import { notificationTarget } from './notification-target';

test.each<[string, Partial<InboxNotification>, ReturnType<typeof notificationTarget>]>([
  ['ServiceEvent', { bookingGroupId: 'v' }, { kind: 'message', id: 'n' }],
  ['BookingReminder', { bookingGroupId: 'v', postId: 'p' }, { kind: 'visit', id: 'v' }],
  ['FollowAccepted', { postId: 'p', companySlug: 'lumen' }, { kind: 'post', id: 'p' }],
  ['FollowRequested', { companyId: 'c' }, { kind: 'follow-requests', companyId: 'c' }],
  ['FollowRequested', {}, null],
  ['FollowAccepted', { companySlug: 'lumen' }, { kind: 'company', slug: 'lumen' }],
  ['FollowAccepted', { companyId: 'c' }, null],
  ['CompanyApplicationApproved', {}, { kind: 'profile' }],
  ['CompanyApplicationRejected', {}, { kind: 'settings' }],
  ['new type', { companyId: 'c', companySlug: 'lumen' }, null],
])('a notification "%s" with %j leads to %j', (type, fields, target) => {
  expect(notificationTarget({ id: 'n', type, ...fields } as InboxNotification)).toEqual(target);
});
