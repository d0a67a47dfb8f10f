import { type AgendaAccess, type DayOff, windowForMonth } from '#/modules/agenda';
import { useAgendaDayOffs } from '#/queries/agenda/use-agenda-day-offs';
import { useDeviceDate } from '#/queries/agenda/use-device-date';
import { monthOf } from '#/ui/format/calendar';

import type { AbsenceStart } from './absence-start';

export interface AbsenceToEdit {
  status: 'loading' | 'ready' | 'missing';
  /** Null for a new absence. */
  existing: DayOff | null;
  /** The last sync failed. */
  isOffline: boolean;
  refetch: () => void;
}

export function useAbsenceToEdit(access: AgendaAccess, { id, date }: AbsenceStart): AbsenceToEdit {
  // Others may have moved it to another month.
  const dayOffs = useAgendaDayOffs(access, windowForMonth(monthOf(date), useDeviceDate()));
  const existing = dayOffs.data?.find((dayOff) => dayOff.id === id) ?? null;
  // Those who may see no absences wait for none.
  const isSearched = dayOffs.isSyncSettled || !access.context.dayOffs;
  return {
    status: id === null || existing ? 'ready' : isSearched ? 'missing' : 'loading',
    existing,
    isOffline: dayOffs.isSyncFailed,
    refetch: () => void dayOffs.refetch(),
  };
}
