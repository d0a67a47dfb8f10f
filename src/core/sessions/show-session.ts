import type { SecureStoreSessionRepository } from './session-repository';
import { useSessionStore } from './session-store';

/** Tells the screens who is signed in now. The guards of the navigation then choose the screen. */
export function showSession(repository: Pick<SecureStoreSessionRepository, 'getCurrentSession'>): void {
  const session = repository.getCurrentSession();
  useSessionStore.getState().setSession(session !== null, session?.clientName ?? null);
}
