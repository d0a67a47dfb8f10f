export { createAuthModule } from './create-auth-module';
export { PhoneTakenError, TooManyRequestsError, tooManyOr } from './errors';
export { getGoogleIdToken, isGoogleSignInAvailable } from './google-id-token';
export type { ClientProfile } from './schemas';
