import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, agendaAccess } from '#/modules/agenda';

/** What the acting person sees of the agenda; null without a company or the right to see any of it. */
export function useAgendaAccess(): AgendaAccess | null {
  const session = useActingCompanySession();
  return session && agendaAccess(session);
}
