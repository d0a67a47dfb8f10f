import { useContainer } from '#/container/use-container';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { splitVisits, type Visit } from '#/modules/bookings';
import { useNow } from '#/ui/format/use-now';

export const VISITS_KEY = ['bookings', 'visits'];

/** The consumer's visits, also split into those to come and those before. */
export function useVisits(): LocalFirstResult<Visit[]> & ReturnType<typeof splitVisits> {
  const visits = useStoredVisits();
  const now = useNow();
  return { ...visits, ...splitVisits(visits.data ?? [], now) };
}

/** Nothing as long as the consumer's visits don't hold it. */
export function useCachedVisit(id: string): Visit | undefined {
  return useStoredVisits().data?.find((visit) => visit.id === id);
}

function useStoredVisits(): LocalFirstResult<Visit[]> {
  const { getLocalVisitsUseCase, syncVisitsUseCase } = useContainer();
  return useLocalFirst(
    VISITS_KEY,
    () => getLocalVisitsUseCase.execute(),
    () => syncVisitsUseCase.execute(),
  );
}
