import { useContainer } from '#/container/use-container';
import { repeatOwedWipe } from '#/core/query/clear-user-data';

import { showSession } from './show-session';

/** Signs in by the way given, which answers false when the server refuses it. */
export function useSignIn(): (logIn: () => Promise<boolean | void>) => Promise<boolean> {
  const { sessionRepository, staffSessionRepository } = useContainer();
  return async (logIn) => {
    // A sign-out that failed halfway may have left data or company rights of the person before on this device.
    await repeatOwedWipe();
    await staffSessionRepository.clearSession();
    if ((await logIn()) === false) return false;
    showSession(sessionRepository);
    return true;
  };
}
