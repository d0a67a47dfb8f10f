import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
import { showSession } from '#/core/sessions/show-session';

/** Gives what saves the name and the phone, and shows the name as that of the session. */
export function useSaveProfile(): (profile: { name: string; phone: string }) => Promise<void> {
  const { completeProfileUseCase, getMyProfileUseCase, sessionRepository } = useContainer();
  return async ({ name, phone }) => {
    await settleWrite({
      send: () => completeProfileUseCase.execute(name, phone),
      isDone: async () => {
        const held = await getMyProfileUseCase.execute();
        if (held.name !== name || held.phone !== phone) return false;
        await sessionRepository.completeLogin(name);
        return true;
      },
    });
    showSession(sessionRepository);
  };
}
