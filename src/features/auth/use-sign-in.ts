import { useContainer } from '#/container/use-container';
import { showSession } from '#/features/account/show-session';
import { repeatOwedWipe } from '#/core/query/clear-user-data';

/** Signs in by the way given, which answers false when the server refuses it. */
export function useSignIn(): (logIn: () => Promise<boolean | void>) => Promise<boolean> {
  const { sessionRepository, staffSessionRepository, signOutUseCase } = useContainer();
  return async (logIn) => {
    // The person before may have left data or company rights on this device.
    await signOutUseCase.finish();
    await repeatOwedWipe();
    await staffSessionRepository.clearSession();
    if ((await logIn()) === false) return false;
    showSession(sessionRepository);
    return true;
  };
}
