import { useEffect } from 'react';

import { useT } from '#/core/texts/use-t';
import { announce } from '#/platform/announce';

const PAUSE_MS = 800;

/** Tells those who listen how many clients a search finds, once whoever types pauses; null as long as nobody knows. */
export function useSearchAnnounced(search: string, found: number | null): void {
  const t = useT();
  const isKnown = search.trim() !== '' && found !== null;
  const text =
    isKnown && (found ? t('quorvane.clients.found', { n: found }) : t('quorvane.clients.no-results'));
  useEffect(() => {
    if (!text) return;
    const timer = setTimeout(() => announce(text), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [search, text]);
}
