import { searchable } from '#/core/searchable';

interface Visit {
  clientName: string | null;
  bookings: readonly { employeeId: string }[];
}

/** Who serves in the visits, in their order. */
export function artistsOf(visits: readonly Visit[]): string[] {
  return [...new Set(visits.flatMap(({ bookings }) => bookings.map(({ employeeId }) => employeeId)))];
}

/** The visits of the clients and the artist who are looked for. An artist whom none of them has filters nothing. */
export function filterVisits<Found extends Visit>(
  visits: readonly Found[],
  search: string,
  artistId: string | null,
): Found[] {
  const text = searchable(search);
  const hasArtist = ({ bookings }: Visit) => bookings.some(({ employeeId }) => employeeId === artistId);
  const ofArtist = visits.some(hasArtist) ? visits.filter(hasArtist) : [...visits];
  return text ? ofArtist.filter(({ clientName }) => searchable(clientName ?? '').includes(text)) : ofArtist;
}
