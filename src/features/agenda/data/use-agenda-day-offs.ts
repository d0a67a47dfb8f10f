import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS, type AgendaAccess, type AgendaWindow, type DayOff } from '#/modules/agenda';

import { agendaKey } from './agenda-key';
import { useWindowRows } from './use-window-rows';

/** The absences of a window; reads nothing for those who may not see them. */
export function useAgendaDayOffs(
  { owner: { companyId }, context }: AgendaAccess,
  window: AgendaWindow,
): LocalFirstResult<DayOff[]> {
  const { getLocalAgendaDayOffsUseCase, syncAgendaDayOffsUseCase, getAgendaDayOffsSyncedAtUseCase } =
    useContainer();
  return useWindowRows(
    [...agendaKey(companyId), 'holidays', window.from, window.to],
    AGENDA_COLLECTIONS.holidays,
    [window],
    {
      readLocal: () => getLocalAgendaDayOffsUseCase.execute(companyId, window),
      sync: () => syncAgendaDayOffsUseCase.execute(companyId, window),
      syncedAt: () => getAgendaDayOffsSyncedAtUseCase.execute(companyId, window),
    },
    context.dayOffs,
  );
}
