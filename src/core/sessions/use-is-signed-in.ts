import { useSessionStore } from './session-store';

/** Whoever has yet to give their name isn't through with signing in. */
export function useIsSignedIn(): boolean {
  return useSessionStore(({ hasSession, clientName }) => hasSession && Boolean(clientName));
}
