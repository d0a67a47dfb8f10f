import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';

import { Artists } from './artists';

export function ArtistsSection() {
  const agenda = useAgendaAccess();
  const { today } = useCompanyClock();
  return agenda && <Artists agenda={agenda} today={today} />;
}
