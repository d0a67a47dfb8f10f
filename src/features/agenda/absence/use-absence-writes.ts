import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { agendaKey } from '#/features/agenda/data/agenda-key';
import { useDeviceDate } from '#/features/agenda/data/use-device-date';
import { type AbsenceInput, type DayOff, isAbsenceIn, windowsBetween } from '#/modules/agenda';

/** Creates an absence (without an id) or changes one. */
export function useSaveAbsence(companyId: string, id: string | null) {
  const { saveAbsenceUseCase } = useContainer();
  const dayOffsBetween = useDayOffsBetween(companyId);
  return useRefreshingWrite({
    send: (absence: AbsenceInput) => saveAbsenceUseCase.execute(companyId, id, absence),
    isDone: async (absence) =>
      isAbsenceIn(await dayOffsBetween(absence.date, absence.untilDate ?? absence.date), id, absence),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

export function useDeleteAbsence(companyId: string) {
  const { deleteAbsenceUseCase } = useContainer();
  const dayOffsBetween = useDayOffsBetween(companyId);
  return useRefreshingWrite({
    send: ({ id }: DayOff) => deleteAbsenceUseCase.execute(companyId, id),
    isDone: async ({ id, date }) => (await dayOffsBetween(date, date)).every((dayOff) => dayOff.id !== id),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

/** Asks the server anew. */
function useDayOffsBetween(companyId: string) {
  const { syncAgendaDayOffsUseCase } = useContainer();
  const today = useDeviceDate();
  return async (from: string, to: string): Promise<DayOff[]> => {
    const windows = windowsBetween(from, to, today);
    return (
      await Promise.all(windows.map((window) => syncAgendaDayOffsUseCase.execute(companyId, window)))
    ).flat();
  };
}
