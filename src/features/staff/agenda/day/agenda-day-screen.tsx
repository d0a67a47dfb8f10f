import { useLocalSearchParams, useNavigation, useRoute } from 'expo-router';
import type { ParamListBase, StackNavigationState } from 'expo-router/react-navigation';
import { Activity, useState } from 'react';

import { useCompanyClock } from '#/modules/accounts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { dateParameter } from '#/ui/format/address-parameters';
import { useColors } from '#/ui/theme/use-colors';

import { AgendaDayView } from './agenda-day-view';

/** The company's home has it drawn before anybody opens it (`DayAhead`). Until then, it neither reads nor does anything. */
export function AgendaDayScreen() {
  const access = useAgendaAccess();
  const { date } = useLocalSearchParams();
  const { today } = useCompanyClock();
  const asked = dateParameter(date) ?? today;
  const isAhead = useIsAhead();
  const colors = useColors();
  const [shown, setShown] = useState({ firstDate: isAhead ? null : asked, round: 0, colors });
  // It begins anew when a browser's way back makes the day that was open the one ahead again, and when the system turns
  // dark or light: React doesn't reach everything that is hidden.
  if (isAhead && (shown.firstDate !== null || shown.colors !== colors)) {
    setShown({ firstDate: null, round: shown.round + 1, colors });
  }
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
