import { useLocalSearchParams } from 'expo-router';

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';

import { ArtistAccount } from './artist-account';

export function ArtistScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const agenda = useAgendaAccess();
  const { today } = useCompanyClock();
  // Another artist's account begins with this month.
  return agenda && id ? <ArtistAccount key={id} agenda={agenda} employeeId={id} today={today} /> : null;
}
