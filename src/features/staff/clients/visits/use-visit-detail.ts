import { useT } from '#/core/texts/use-t';
import type { AgendaAccess } from '#/modules/agenda';
import type { ClientVisit } from '#/modules/clients';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';

/** Writes what a visit was for, and with whom: «Corte + Color · Ana, Eva» */
export function useVisitDetail(agenda: AgendaAccess): (visit: ClientVisit) => string {
  const t = useT();
  const { artist, knownArtists, serviceName } = useAgendaNames(agenda);
  return ({ bookings }) => {
    // A blank line keeps the room until the names are there.
    if (knownArtists.length === 0) return '\u00a0';
    const services = bookings.map(({ serviceId }) => serviceName(serviceId) ?? '—');
    const artists = bookings.map(({ employeeId }) => artist(employeeId).name ?? t('quorvane.agenda.artist'));
    return [services.join(' + '), [...new Set(artists)].join(', ')].join(' · ');
  };
}
