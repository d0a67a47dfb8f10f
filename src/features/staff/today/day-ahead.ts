import { useQueryClient } from '@tanstack/react-query';
import { useIsFocused, useNavigation, useRouter } from 'expo-router';
import type { ParamListBase, StackNavigationState } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useFilterQuery } from '#/features/staff/agenda/filter/use-agenda-filter';
import type { AgendaAccess } from '#/modules/agenda';

/** By then people look at the home. */
const DELAY_MS = 250;

interface DayAheadProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
}

/**
 * Has the agenda's day drawn out of sight while nobody waits for it: most people go on to it from the home. That isn't
 * drawn again when they do, since it doesn't look itself whether it is in front.
 */
export function DayAhead({ access, today }: DayAheadProps) {
  const router = useRouter();
  const navigation = useNavigation<{ getState: () => StackNavigationState<ParamListBase> }>();
  const client = useQueryClient();
  const filter = useFilterQuery(access);
  const isFocused = useIsFocused();
  const drawAhead = useEffectEvent(async () => {
    const isAhead = navigation
      .getState()
      .preloadedRoutes.some(({ params }) => params && 'date' in params && params.date === today);
    if (isAhead) return;
    // Out of sight, the day reads nothing itself.
    await client.prefetchQuery(filter);
    router.prefetch({ pathname: '/agenda-day', params: { date: today } });
  });
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => drawAhead(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [today, isFocused]);
  return null;
}
