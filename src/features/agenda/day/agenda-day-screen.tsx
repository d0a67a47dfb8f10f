import { useIsFocused, useLocalSearchParams } from 'expo-router';
import { Activity, useState } from 'react';

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';
import { dateParameter } from '#/ui/format/address-parameters';

import { AgendaDayView } from './agenda-day-view';

/** The company's home has it drawn before anybody opens it (`DayAhead`). Until then, it neither reads nor does anything. */
export function AgendaDayScreen() {
  const access = useAgendaAccess();
  const { date } = useLocalSearchParams();
  const { today } = useCompanyClock();
  const asked = dateParameter(date) ?? today;
  const isFocused = useIsFocused();
  const [firstDate, setFirstDate] = useState(isFocused ? asked : null);
  if (isFocused && firstDate === null) setFirstDate(asked);
  return (
    access && (
      <Activity mode={firstDate === null ? 'hidden' : 'visible'}>
        <AgendaDayView key={firstDate ?? asked} access={access} initialDate={asked} />
      </Activity>
    )
  );
}
