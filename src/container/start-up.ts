import { captureError } from '#/core/monitoring';
import { repeatOwedWipe } from '#/core/query/clear-user-data';
import { useSessionStore } from '#/core/sessions/session-store';
import { bundledSnapshot } from '#/core/texts/bundled-snapshot';
import { useI18nStore } from '#/core/texts/i18n-store';
import { deviceLocale, pickLanguage } from '#/core/texts/language';

import type { Container } from './create-container';

/**
 * Reads what the first screen needs, and fills the stores in one step. It always ends: what can't be read counts as
 * not there (nobody signed in, the texts that came with the app).
 */
export async function startUp(
  container: Pick<Container, 'sessionRepository' | 'staffSessionRepository' | 'translationsService'>,
): Promise<void> {
  const { sessionRepository, staffSessionRepository, translationsService } = container;
  await repeatOwedWipe().catch(captureError);
  const [texts] = await Promise.all([
    translationsService.load().catch((error) => {
      captureError(error);
      return { language: pickLanguage(null, deviceLocale()), ...bundledSnapshot() };
    }),
    sessionRepository.hydrate().catch(captureError),
    staffSessionRepository.hydrate().catch(captureError),
  ]);
  const session = sessionRepository.getCurrentSession();
  useSessionStore.getState().setSession(session !== null, session?.clientName ?? null);
  useI18nStore.getState().setLanguage(texts.language);
  useI18nStore.getState().setDictionary(texts.dictionary, texts.syncedAt);
}
