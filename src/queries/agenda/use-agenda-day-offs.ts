import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { DateRange } from '#/core/sync/date-range';
import { AGENDA_COLLECTIONS, type AgendaAccess, type DayOff, windowsBetween } from '#/modules/agenda';

import { agendaKey } from './agenda-key';
import { useDeviceDate } from './use-device-date';
import { useWindowRows } from './use-window-rows';

/** The absences of some days in a row; reads nothing for those who may not see them. */
export function useAgendaDayOffs(
  { owner: { companyId }, context }: AgendaAccess,
  { from, to }: DateRange,
  today?: string,
): LocalFirstResult<DayOff[]> {
  const deviceDate = useDeviceDate();
  const windows = windowsBetween(from, to, today ?? deviceDate);
  const { getLocalAgendaDayOffsUseCase, syncAgendaDayOffsUseCase, getAgendaDayOffsSyncedAtUseCase } =
    useContainer();
  return useWindowRows(
    [...agendaKey(companyId), 'holidays', windows[0]?.from, windows.at(-1)?.to],
    AGENDA_COLLECTIONS.holidays,
    windows,
    { from, to },
    {
      readLocal: (window, dates) => getLocalAgendaDayOffsUseCase.execute(companyId, window, dates),
      sync: (window) => syncAgendaDayOffsUseCase.execute(companyId, window, null),
      syncedAt: (window) => getAgendaDayOffsSyncedAtUseCase.execute(companyId, window),
    },
    { enabled: context.dayOffs },
  );
}
