export { createFollowRequestsModule } from './create-follow-requests-module';
export { type FollowRequest, FOLLOW_REQUESTS_COLLECTION } from './follow-request-schema';
