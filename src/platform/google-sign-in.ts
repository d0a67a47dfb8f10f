export interface GoogleClientIds {
  webClientId: string;
  iosClientId: string;
}

export const hasGoogleSignIn = true;

let isConfigured = false;

/** Lets the user choose a Google account. Null when the user cancels. */
export async function askGoogleIdToken({
  webClientId,
  iosClientId,
}: GoogleClientIds): Promise<string | null> {
  // Loaded when it is needed, since it fails at once where its native side is missing, as in Expo Go.
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  if (!isConfigured) {
    GoogleSignin.configure({ webClientId, iosClientId: iosClientId || undefined });
    isConfigured = true;
  }
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // Android would take the account of the last time without asking, whoever that was.
  await GoogleSignin.signOut();
  const answer = await GoogleSignin.signIn();
  return answer.type === 'success' ? answer.data.idToken : null;
}
