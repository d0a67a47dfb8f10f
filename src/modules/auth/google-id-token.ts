import { GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID } from '#/core/config';
import { askGoogleIdToken, hasGoogleSignIn } from '#/platform/google-sign-in';

/** Google knows the app by its client ids: a build without them has no sign-in with Google. */
export function isGoogleSignInAvailable(): boolean {
  return hasGoogleSignIn && GOOGLE_WEB_CLIENT_ID !== '';
}

/** Lets the user choose a Google account. Null when the user cancels. */
export function getGoogleIdToken(): Promise<string | null> {
  return askGoogleIdToken({ webClientId: GOOGLE_WEB_CLIENT_ID, iosClientId: GOOGLE_IOS_CLIENT_ID });
}
