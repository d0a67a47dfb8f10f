import { atMost } from '#/core/at-most';
import { captureError } from '#/core/monitoring';
import { repeatOwedWipe } from '#/core/query/clear-user-data';
import { showSession } from '#/core/sessions/show-session';
import { bundledSnapshot } from '#/core/texts/bundled-snapshot';
import { useI18nStore } from '#/core/texts/i18n-store';
import { pickLanguage } from '#/core/texts/language';
import { deviceLocale } from '#/platform/device-locale';

import type { Container } from './create-container';

/** Longer than a slow phone needs. The screens then show what comes later. */
const MAX_FIRST_SCREEN_MS = 3000;

/**
 * Reads what the first screen needs, and fills the stores in one step. It always ends: what can't be read counts as
 * not there (nobody signed in, the texts that came with the app). `readFirstScreen` has what must be there of whoever is
 * signed in.
 */
export async function startUp(
  container: Container,
  readFirstScreen: (container: Container) => Promise<void>,
): Promise<void> {
  const { sessionRepository, translationsService } = container;
  const [texts] = await Promise.all([
    translationsService.load().catch((error) => {
      captureError(error);
      return { language: pickLanguage(null, deviceLocale()), ...bundledSnapshot() };
    }),
    readSessions(container).then(() =>
      sessionRepository.isLoggedIn()
        ? atMost(MAX_FIRST_SCREEN_MS, readFirstScreen(container)).catch(captureError)
        : undefined,
    ),
  ]);
  showSession(sessionRepository);
  useI18nStore.getState().setLanguage(texts.language);
  useI18nStore.getState().setDictionary(texts.dictionary, texts.syncedAt);
}

/** Whoever was on the way out when the app died is out now, and their data too. */
async function readSessions({
  sessionRepository,
  staffSessionRepository,
  signOutUseCase,
}: Container): Promise<void> {
  await Promise.all([
    sessionRepository.hydrate().catch(captureError),
    staffSessionRepository.hydrate().catch(captureError),
  ]);
  await signOutUseCase.finish().catch(captureError);
  await repeatOwedWipe().catch(captureError);
}
