import type { GoogleClientIds } from './google-sign-in';

export type { GoogleClientIds };

export const hasGoogleSignIn = false;

export async function askGoogleIdToken(_clientIds: GoogleClientIds): Promise<string | null> {
  return null;
}
