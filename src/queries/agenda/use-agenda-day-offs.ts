import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS, type AgendaAccess, type DayOff, windowForMonth } from '#/modules/agenda';
import { monthRange, type YearMonth } from '#/ui/format/calendar';

import { agendaKey } from './agenda-key';
import { useDeviceDate } from './use-device-date';
import { useWindowRows } from './use-window-rows';

/** The absences of a month; reads nothing for those who may not see them. */
export function useAgendaDayOffs(
  { owner: { companyId }, context }: AgendaAccess,
  month: YearMonth,
  today?: string,
): LocalFirstResult<DayOff[]> {
  const deviceDate = useDeviceDate();
  const window = windowForMonth(month, today ?? deviceDate);
  const { getLocalAgendaDayOffsUseCase, syncAgendaDayOffsUseCase, getAgendaDayOffsSyncedAtUseCase } =
    useContainer();
  return useWindowRows(
    [...agendaKey(companyId), 'holidays', window.from, window.to],
    AGENDA_COLLECTIONS.holidays,
    [window],
    monthRange(month),
    {
      readLocal: (_, dates) => getLocalAgendaDayOffsUseCase.execute(companyId, window, dates),
      sync: () => syncAgendaDayOffsUseCase.execute(companyId, window, null),
      syncedAt: () => getAgendaDayOffsSyncedAtUseCase.execute(companyId, window),
    },
    { enabled: context.dayOffs },
  );
}
