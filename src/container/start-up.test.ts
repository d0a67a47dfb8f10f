import { useSessionStore } from '#/core/sessions/session-store';
import { bundledSnapshot } from '#/core/texts/bundled-snapshot';
import { TranslationsService } from '#/core/texts/translations-service';
import { withContainer } from '#/testing/with-container';

import { startUp } from './start-up';

test('a database that never answers holds nobody up', async () => {
  jest.useFakeTimers();
  const noAnswer = new Promise<never>(() => {});
  const done = async () => {};
  const { container } = withContainer({
    sessionRepository: {
      hydrate: done,
      isLoggedIn: () => true,
      getCurrentSession: () => ({ accessToken: '', refreshToken: '', clientName: 'Ana', phone: '' }),
    },
    staffSessionRepository: { hydrate: done },
    signOutUseCase: { finish: done },
    translationsService: new TranslationsService(
      { read: () => noAnswer } as never,
      {} as never,
      bundledSnapshot,
      { get: async () => 'fr' } as never,
    ),
  });
  const started = startUp(container, () => noAnswer);
  await jest.advanceTimersByTimeAsync(3000);
  await started;
  expect(useSessionStore.getState().clientName).toBe('Ana');
  jest.useRealTimers();
});
