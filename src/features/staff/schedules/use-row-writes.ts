import { hasFields } from '#/core/has-fields';
import type { AgendaAccess, CalendarLists } from '#/modules/agenda';

import { newestIn } from './newest-in';
import { useScheduleWrite } from './use-schedule-write';

type ListName = 'hoursRanges' | 'weeklyClosures' | 'workOverrides';
type Row<Name extends ListName> = CalendarLists[Name][number];
type Fields<Name extends ListName> = Omit<Row<Name>, 'id'>;

interface SaveUseCase<Name extends ListName> {
  execute: (companyId: string, id: string | null, fields: Fields<Name>) => Promise<void>;
}

/** Takes what changes in the newest row, or the whole of a new one (`existing` is null then). */
export function useSaveRow<Name extends ListName>(
  access: AgendaAccess,
  name: Name,
  existing: Row<Name> | null,
  useCase: SaveUseCase<Name>,
) {
  const isIt = (row: Row<Name>) => existing === null || row.id === existing.id;
  return useScheduleWrite(access, {
    send: async (edit: (newest: Row<Name> | null) => Partial<Row<Name>>, readLists) => {
      const newest = existing && (newestIn(await readLists(), name).find(isIt) ?? existing);
      const { id = null, ...fields } = { ...newest, ...edit(newest) } as Partial<Row<Name>>;
      await useCase.execute(access.owner.companyId, id, fields as Fields<Name>);
    },
    asked: (edit) => ['save', name, existing?.id, edit(existing)],
    isDone: (lists, edit) =>
      newestIn(lists, name).some((row) => isIt(row) && hasFields(row, edit(existing && row))),
  });
}

export function useDeleteRow(
  access: AgendaAccess,
  name: ListName,
  useCase: { execute: (companyId: string, id: string) => Promise<void> },
) {
  return useScheduleWrite(access, {
    send: (id: string) => useCase.execute(access.owner.companyId, id),
    asked: (id) => ['delete', name, id],
    isDone: (lists, id) => newestIn(lists, name).every((row) => row.id !== id),
  });
}
