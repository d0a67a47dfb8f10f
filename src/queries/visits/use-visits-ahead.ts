import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { readAhead } from '#/core/query/read-ahead';
import { useSessionStore } from '#/core/sessions/session-store';
import { useLanguage } from '#/core/texts/use-t';
import { formatVisitDate } from '#/ui/format/visit-dates';

import { VISITS_KEY } from './use-visits';
import { WAITLIST_KEY } from './use-waitlist';

/** By then people look at the first screen. */
const DELAY_MS = 1000;

/** Has what the device knows of the visits read while nobody waits for it, and the formats of their dates made. */
export function useVisitsAhead(): void {
  const { getLocalVisitsUseCase, getLocalWaitlistUseCase } = useContainer();
  const client = useQueryClient();
  const language = useLanguage();
  const hasSession = useSessionStore((state) => state.hasSession);
  useEffect(() => {
    if (!hasSession) return;
    const prepare = async () => {
      const [visits] = await Promise.all([
        readAhead(client, VISITS_KEY, () => getLocalVisitsUseCase.execute()),
        readAhead(client, WAITLIST_KEY, () => getLocalWaitlistUseCase.execute()),
      ]);
      if (visits?.[0]) formatVisitDate(visits[0].date, new Date(), language);
    };
    const timer = setTimeout(() => prepare().catch(() => {}), DELAY_MS);
    return () => clearTimeout(timer);
  }, [getLocalVisitsUseCase, getLocalWaitlistUseCase, client, language, hasSession]);
}
