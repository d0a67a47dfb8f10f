import { useCompanyClock } from '#/modules/accounts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { Artists } from './artists';

export function ArtistsSection() {
  const agenda = useAgendaAccess();
  const { today } = useCompanyClock();
  return agenda && <Artists agenda={agenda} today={today} />;
}
