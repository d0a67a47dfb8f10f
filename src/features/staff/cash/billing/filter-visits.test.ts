import { filterVisits } from './filter-visits';

const visit = (clientName: string | null, ...artists: string[]) => ({
  clientName,
  bookings: artists.map((employeeId) => ({ employeeId })),
});

const VISITS = [visit('Óscar Beltrán', 'marta'), visit('Ana Torres', 'ines', 'marta'), visit(null)];

test.each<[string, string | null, (string | null)[]]>([
  ['', null, ['Óscar Beltrán', 'Ana Torres', null]],
  [' OSCAR ', null, ['Óscar Beltrán']],
  ['', 'ines', ['Ana Torres']],
  ['beltran', 'ines', []],
  // Chosen on another day.
  ['', 'luis', ['Óscar Beltrán', 'Ana Torres', null]],
])('«%s» and the artist %s find %j', (search, artistId, names) => {
  expect(filterVisits(VISITS, search, artistId).map(({ clientName }) => clientName)).toEqual(names);
});
