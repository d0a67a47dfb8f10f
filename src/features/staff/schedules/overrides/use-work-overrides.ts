/*
 * Gathers what the list of overrides needs: the entries, the artists' names and the right to add.
 * Overrides of employees outside the access are dropped first, and workOverridesToShow then gets
 * the rest with the order of the known artists and today's date.
 */
import { useScheduleLists } from '#/features/staff/schedules/use-schedule-lists';
import { useActingCompanySession, useCompanyClock } from '#/modules/accounts';
import {
  type AgendaAccess,
  canCreateWeeklyClosures,
  hasEmployee,
  workOverridesToShow,
} from '#/modules/agenda';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';

/** The own hours, from today on, of the artists whom one sees. */
export function useWorkOverrides(access: AgendaAccess) {
  const session = useActingCompanySession();
  const { today } = useCompanyClock();
  const read = useScheduleLists(access, 'workOverrides');
  const { artist, knownArtists } = useAgendaNames(access);
  // Empty until the lists are there. That is why read is returned too: it tells nothing stored
  // from nothing read yet.
  const visible = (read.data?.workOverrides ?? []).filter(({ employeeId }) =>
    hasEmployee(access.visible, employeeId),
  );
  const order = knownArtists.map(({ id }) => id);
  return {
    read,
    overrides: workOverridesToShow(visible, order, today),
    artistName: (id: string) => artist(id).name,
    canCreate: canCreateWeeklyClosures(session, access.owner.companyId),
  };
}
