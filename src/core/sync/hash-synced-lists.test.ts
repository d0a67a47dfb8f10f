import { z } from 'zod';

import { SqliteRowStore } from '#/core/database/row-store';

import { HashSyncedLists } from './hash-synced-lists';

const store = new SqliteRowStore();
const fetchLists = jest.fn<
  Promise<unknown>,
  [{ lists: readonly string[]; knownHashes: Record<string, string> }]
>();
const names = z.array(z.string());
const schemas = { services: names, employees: names, closures: names, hours: names };
const lists = new HashSyncedLists(store, 'lists', schemas, fetchLists);
const answer = (
  parts: Record<string, { hash: string; changed: boolean; data?: unknown; forbidden?: boolean }>,
) => fetchLists.mockResolvedValueOnce({ parts });

beforeEach(async () => {
  fetchLists.mockReset();
  await store.clear('lists');
});

test('a list is replaced when its hash changed, kept while it is current, emptied when forbidden', async () => {
  expect(await lists.readLocal()).toBeNull();
  answer({
    services: { hash: 's1', changed: true, data: ['cut'] },
    employees: { hash: 'e1', changed: true, data: ['Ana'] },
    closures: { hash: 'c1', changed: true, data: ['Sunday'] },
    hours: { hash: 'h1', changed: true },
  });
  const all = ['services', 'employees', 'closures', 'hours'] as const;
  await lists.sync(all);

  answer({
    services: { hash: 's1', changed: false },
    employees: { hash: 'e2', changed: true, data: ['Ana', 'Luz'] },
    closures: { hash: 'c1', changed: true, data: ['Sunday'], forbidden: true },
  });
  const held = { services: ['cut'], employees: ['Ana', 'Luz'], closures: null, hours: null };
  expect(await lists.sync(all)).toEqual(held);
  expect(fetchLists).toHaveBeenLastCalledWith({
    lists: all,
    knownHashes: { services: 's1', employees: 'e1', closures: 'c1', hours: 'h1' },
  });
  expect(await lists.readLocal()).toEqual(held);

  answer({});
  await lists.sync(['closures', 'employees']);
  expect(fetchLists).toHaveBeenLastCalledWith({
    lists: ['closures', 'employees'],
    knownHashes: { employees: 'e2' },
  });
});

test('what was stored without a list that is needed is not all that there is', async () => {
  answer({ employees: { hash: 'e1', changed: true, data: ['Ana'] } });
  await lists.sync(['employees']);
  expect(await lists.readLocal(['employees'])).toMatchObject({ employees: ['Ana'], closures: null });
  expect(await lists.readLocal(['employees', 'closures'])).toBeNull();
});

test('a list that can’t be read keeps its former content and hash, and holds back no other', async () => {
  answer({ hours: { hash: 'h1', changed: true, data: 'odd' } });
  await expect(lists.sync(['hours'])).rejects.toThrow('lists: la respuesta no se puede leer');
  expect(await lists.readLocal()).toBeNull();

  answer({
    services: { hash: 's1', changed: true, data: ['cut'] },
    hours: { hash: 'h1', changed: true, data: 'odd' },
  });
  expect(await lists.sync(['services', 'hours'])).toEqual({ services: ['cut'], hours: null });
  answer({
    services: { hash: 's2', changed: true, data: 'odd' },
    employees: { hash: 'e1', changed: true, data: ['Ana'] },
  });
  expect(await lists.sync(['services', 'employees'])).toEqual({ services: ['cut'], employees: ['Ana'] });

  // The next version reads the services in another form.
  const updated = new HashSyncedLists(store, 'lists', { ...schemas, services: z.string() }, fetchLists);
  expect(await updated.readLocal()).toMatchObject({ services: null, employees: ['Ana'] });
  for (const [reader, services] of [
    [lists, { services: 's1' }],
    [updated, {}],
  ] as const) {
    answer({});
    await reader.sync(['services', 'employees', 'hours']);
    expect(fetchLists.mock.lastCall?.[0].knownHashes).toEqual({ ...services, employees: 'e1' });
  }
});

test('a caller never gets the answer of a sync that did not ask for all its lists', async () => {
  fetchLists.mockImplementation(async ({ lists: asked }) => ({
    parts: Object.fromEntries(asked.map((list) => [list, { hash: list, changed: true, data: [list] }])),
  }));
  const [one, both, other] = await Promise.all([
    lists.sync(['employees']),
    lists.sync(['employees', 'services']),
    lists.sync(['services']),
  ]);
  expect([one, both, other]).toEqual([
    { employees: ['employees'] },
    { employees: ['employees'], services: ['services'] },
    { services: ['services'] },
  ]);
  expect(fetchLists).toHaveBeenCalledTimes(2);
});
