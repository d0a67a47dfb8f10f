import { useLocalSearchParams } from 'expo-router';

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';
import { dateParameter } from '#/ui/format/address-parameters';

import { AgendaDayView } from './agenda-day-view';

export function AgendaDayScreen() {
  const access = useAgendaAccess();
  const { date } = useLocalSearchParams();
  const { today } = useCompanyClock();
  return access && <AgendaDayView access={access} initialDate={dateParameter(date) ?? today} />;
}
