import type { AgendaAccess, CalendarLists } from '#/modules/agenda';

import { newestIn } from './newest-in';
import { useScheduleWrite } from './use-schedule-write';

type ListName = 'hoursRanges' | 'weeklyClosures' | 'workOverrides';
type Row<Name extends ListName> = CalendarLists[Name][number];
type Fields<Name extends ListName> = Omit<Row<Name>, 'id'>;

interface SaveUseCase<Name extends ListName> {
  execute: (companyId: string, id: string | null, fields: Fields<Name>) => Promise<void>;
}

/** Takes the whole of a new row (`existing` is null then), and of another one only what was changed. */
export function useSaveRow<Name extends ListName>(
  access: AgendaAccess,
  name: Name,
  existing: Row<Name> | null,
  useCase: SaveUseCase<Name>,
) {
  const isIt = (row: Row<Name>) => existing === null || row.id === existing.id;
  return useScheduleWrite(access, {
    send: async (changes: Partial<Fields<Name>>, readLists) => {
      const newest = existing && rowsOf(await readLists(), name).find(isIt);
      const { id = null, ...fields } = { ...existing, ...newest, ...changes } as Partial<Row<Name>>;
      await useCase.execute(access.owner.companyId, id, fields as Fields<Name>);
    },
    isDone: (lists, changes) =>
      rowsOf(lists, name).some((row) => isIt(row) && Object.keys(changesOf(row, changes)).length === 0),
  });
}

export function useDeleteRow(
  access: AgendaAccess,
  name: ListName,
  useCase: { execute: (companyId: string, id: string) => Promise<void> },
) {
  return useScheduleWrite(access, {
    send: (id: string) => useCase.execute(access.owner.companyId, id),
    isDone: (lists, id) => rowsOf(lists, name).every((row) => row.id !== id),
  });
}

/** The fields that are other than the row's; all of them without a row. */
export function changesOf<Changes extends object>(row: object | null, fields: Changes): Partial<Changes> {
  const stored = new Map(Object.entries(row ?? {}));
  const changed = Object.entries(fields).filter(
    ([name, value]) => JSON.stringify(stored.get(name)) !== JSON.stringify(value),
  );
  return Object.fromEntries(changed) as Partial<Changes>;
}

function rowsOf<Name extends ListName>(lists: CalendarLists, name: Name): readonly Row<Name>[] {
  return newestIn(lists, name);
}
