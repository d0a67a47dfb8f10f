import { useId } from 'react';

import { useContainer } from '#/container/use-container';
import { changesBetween } from '#/core/changes-between';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import {
  type AbsenceInput,
  type AgendaAccess,
  type DayOff,
  isAbsenceIn,
  windowsBetween,
} from '#/modules/agenda';
import { agendaKey } from '#/queries/agenda/agenda-key';
import { useDeviceDate } from '#/queries/agenda/use-device-date';

/** Creates an absence (`existing` is null then), or changes in one what differs from it. */
export function useSaveAbsence({ owner: { companyId }, context }: AgendaAccess, existing: DayOff | null) {
  const { saveAbsenceUseCase } = useContainer();
  const dayOffsAround = useDayOffsAround(companyId);
  const overNewest = async (absence: AbsenceInput): Promise<AbsenceInput> => {
    if (!existing) return absence;
    const dayOffs = await dayOffsAround(existing.date);
    const { id: _, ...newest } = dayOffs.find(({ id }) => id === existing.id) ?? existing;
    return { ...newest, untilDate: null, ...changesBetween(existing, absence) };
  };
  const id = existing?.id ?? null;
  const form = useId();
  return useRefreshedWrite({
    send: (absence: AbsenceInput) =>
      settleWrite({
        // What nobody here can look up would stay in doubt: that ends with the form.
        asked: ['saveAbsence', companyId, id, absence, context.dayOffs || form],
        send: async () => saveAbsenceUseCase.execute(companyId, id, await overNewest(absence)),
        isDone: async () => {
          const wanted = await overNewest(absence);
          return isAbsenceIn(await dayOffsAround(wanted.date, wanted.untilDate), id, wanted);
        },
      }),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

export function useDeleteAbsence(companyId: string) {
  const { deleteAbsenceUseCase } = useContainer();
  const dayOffsAround = useDayOffsAround(companyId);
  return useRefreshedWrite({
    send: ({ id, date }: DayOff) =>
      settleWrite({
        asked: ['deleteAbsence', companyId, id],
        send: () => deleteAbsenceUseCase.execute(companyId, id),
        isDone: async () => (await dayOffsAround(date)).every((dayOff) => dayOff.id !== id),
      }),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

/** Asks the server anew, also for the months around these dates: others may have moved an absence to another day. */
function useDayOffsAround(companyId: string) {
  const { syncAgendaDayOffsUseCase } = useContainer();
  const today = useDeviceDate();
  return async (from: string, to: string | null = null): Promise<DayOff[]> => {
    const windows = windowsBetween(from, to ?? from, today);
    const found = windows.map((window) => syncAgendaDayOffsUseCase.execute(companyId, window));
    return (await Promise.all(found)).flat();
  };
}
