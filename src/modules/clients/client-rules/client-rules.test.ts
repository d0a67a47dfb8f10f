import type { CompanyClient } from '#/modules/clients/records/client-schemas';

import { clientSections, matchesClient, prepareSections } from './client-sections';
import { cleanBlockReason, cleanClientName, displayPhone, searchedClient } from './client-texts';

const client = (name: string | null, phone: string | null = null): CompanyClient => ({
  id: `row of ${name ?? phone}`,
  clientId: name ?? phone ?? '',
  name,
  phone,
  language: null,
  firstSeenAt: '',
  isBlocked: false,
  blockReason: null,
});

test.each([
  ['', true],
  [' ', true],
  ['maria', true],
  ['MARÍA j', true],
  ['mj', false],
  ['oneill', true],
  ['o’neill', true],
  ['60', false],
  ['600', true],
  ['+34 600', true],
  ['0034 600', true],
  ['0045', true],
  ['tel 600', true],
  ['34601', false],
])("%j finds María José O'Neill, 34600110045: %j", (query, isFound) => {
  expect(matchesClient(query)(client("María José O'Neill", '34600110045'))).toBe(isFound);
});

test.each([
  [['Bea', 'ana', 'Álvaro'], 'A: Álvaro ana, B: Bea'],
  [['Nuria', 'Ñandú', 'Óscar'], 'N: Nuria Ñandú, O: Óscar'],
  [['Ana 2', 'Añil', 'ANA-Z', 'Ánade', 'ana 10', 'Anzo'], 'A: ana 10 Ana 2 ANA-Z Ánade Anzo Añil'],
  [['Oakley', 'Oh', "O'Neill", 'Óscar'], "O: O'Neill Oakley Oh Óscar"],
  [['María', 'Łukasz', 'Lola'], 'L: Lola, #: Łukasz, M: María'],
  [['Élodie', '🦊', '3 Hermanos'], '#: 🦊 3 Hermanos, E: Élodie'],
])('%j are listed as %s', (names, listed) => {
  const sections = clientSections(names.map((name) => client(name)));
  const texts = sections.map(
    ({ letter, clients }) => `${letter}: ${clients.map(({ name }) => name).join(' ')}`,
  );
  expect(texts.join(', ')).toBe(listed);
});

test('clients that were made ready are listed the same', async () => {
  const clients = Array.from({ length: 600 }, (_, nth) =>
    client(`Ana ${String(599 - nth).padStart(3, '0')}`),
  );
  await prepareSections(clients);
  expect(clientSections(clients)).toEqual([{ letter: 'A', clients: clients.toReversed() }]);
});

test('clients without a name come last, by phone; what is searched keeps the order', () => {
  const clients = [client(null, '573'), client('Zoe', '573'), client(null), client(null, '341')];
  const listed = (query?: string) =>
    clientSections(clients, query).map(({ letter, clients: found }) => [
      letter,
      found.map(({ phone }) => phone),
    ]);
  expect(listed()).toEqual([
    ['Z', ['573']],
    [null, [null, '341', '573']],
  ]);
  expect(listed('573')).toEqual([
    ['Z', ['573']],
    [null, ['573']],
  ]);
});

test.each([
  [' Laura Gómez ', 'Laura Gómez', ''],
  ['Laura 2', 'Laura 2', ''],
  ['300 111 2233', '', '573001112233'],
  ['+34 612 345 678', '', '34612345678'],
  [' ', '', ''],
])('whoever searched %j in vain enters the name %j and the phone %j', (query, name, phone) => {
  expect(searchedClient(query)).toEqual({ name, phone });
});

test('what is typed for a client is cleaned, and refused when it is too long', () => {
  expect([displayPhone('+34600'), displayPhone('34600')]).toEqual(['+34600', '+34600']);
  expect(cleanClientName('  Ana    María ')).toBe('Ana María');
  expect(cleanClientName('a'.repeat(200))).toHaveLength(200);
  for (const name of [' ', 'a'.repeat(201)]) {
    expect(() => cleanClientName(name)).toThrow(expect.objectContaining({ field: 'name' }));
  }
  expect([null, '', '  ', ' late '].map(cleanBlockReason)).toEqual([null, null, null, 'late']);
  expect(cleanBlockReason('a'.repeat(500))).toHaveLength(500);
  expect(() => cleanBlockReason('a'.repeat(501))).toThrow(expect.objectContaining({ field: 'reason' }));
});
