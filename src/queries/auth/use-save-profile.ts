import { useContainer } from '#/container/use-container';
import { showSession } from '#/core/sessions/show-session';

/** Gives what saves the name and the phone, and shows the name as that of the session. */
export function useSaveProfile(): (profile: { name: string; phone: string }) => Promise<void> {
  const { completeProfileUseCase, sessionRepository } = useContainer();
  return async ({ name, phone }) => {
    await completeProfileUseCase.execute(name, phone);
    showSession(sessionRepository);
  };
}
