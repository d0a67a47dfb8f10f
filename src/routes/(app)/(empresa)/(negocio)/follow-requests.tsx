export { FollowRequestsPage as default } from '#/features/follow-requests/follow-requests-page';
