import { useLocalSearchParams, useNavigation, useRoute } from 'expo-router';
import type { ParamListBase, StackNavigationState } from 'expo-router/react-navigation';
import { Activity, useState } from 'react';

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';
import { dateParameter } from '#/ui/format/address-parameters';

import { AgendaDayView } from './agenda-day-view';

/** The company's home has it drawn before anybody opens it (`useDayAhead`). Until then, it neither reads nor does anything. */
export function AgendaDayScreen() {
  const access = useAgendaAccess();
  const { date } = useLocalSearchParams();
  const { today } = useCompanyClock();
  const asked = dateParameter(date) ?? today;
  const isAhead = useIsAhead();
  const [shown, setShown] = useState({ firstDate: isAhead ? null : asked, round: 0 });
  // A browser's way back makes the day that was open the one ahead again, which then begins anew.
  if (isAhead && shown.firstDate !== null) setShown({ firstDate: null, round: shown.round + 1 });
  if (!isAhead && shown.firstDate === null) setShown({ ...shown, firstDate: asked });
  return (
    access && (
      <Activity mode={shown.firstDate === null ? 'hidden' : 'visible'}>
        <AgendaDayView
          key={`${shown.round} ${shown.firstDate ?? asked}`}
          access={access}
          initialDate={asked}
        />
      </Activity>
    )
  );
}

function useIsAhead(): boolean {
  const { key } = useRoute();
  // Another one once the screen is opened.
  const navigation = useNavigation<{ getState: () => StackNavigationState<ParamListBase> }>();
  return navigation.getState().preloadedRoutes.some((route) => route.key === key);
}
