export { FollowRequestsPage as default } from '#/features/staff/follow-requests/follow-requests-page';
