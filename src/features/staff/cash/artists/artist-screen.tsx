import { useLocalSearchParams } from 'expo-router';

import { useCompanyClock } from '#/modules/accounts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { ArtistAccount } from './artist-account';

export function ArtistScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const agenda = useAgendaAccess();
  const { today } = useCompanyClock();
  // Another artist's account begins with this month.
  return agenda && id ? <ArtistAccount key={id} agenda={agenda} employeeId={id} today={today} /> : null;
}
