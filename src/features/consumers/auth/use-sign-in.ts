import { useContainer } from '#/container/use-container';
import { showSession } from '#/core/sessions/show-session';
import { clearFormerUserData } from '#/core/query/clear-user-data';

/** Signs in by the way given, which answers false when the server refuses it. */
export function useSignIn(): (logIn: () => Promise<boolean | void>) => Promise<boolean> {
  const { sessionRepository, staffSessionRepository, activeAccountStorage, signOutUseCase } = useContainer();
  return async (logIn) => {
    // The person before may have left data, company rights or the choice of a company on this device.
    await signOutUseCase.finish();
    await clearFormerUserData();
    await staffSessionRepository.clearSession();
    await activeAccountStorage.saveCompanyId(null);
    if ((await logIn()) === false) return false;
    showSession(sessionRepository);
    return true;
  };
}
