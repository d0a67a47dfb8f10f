import { z } from 'zod';

import { SqliteRowStore } from '#/core/database/row-store';

import { HashSyncedLists } from './hash-synced-lists';
import { wholeList } from './whole-list';

const store = new SqliteRowStore();
const fetchLists = jest.fn<
  Promise<unknown>,
  [{ lists: readonly string[]; knownHashes: Record<string, string> }]
>();
const names = z.array(z.string());
const schemas = { services: names, employees: names, closures: names, hours: wholeList(z.string()) };
const open = (build?: string, changes = {}) =>
  new HashSyncedLists(new SqliteRowStore(build), 'lists', { ...schemas, ...changes }, fetchLists);
const lists = open();
const answer = (
  parts: Record<string, { hash: string; changed: boolean; data?: unknown; forbidden?: boolean }>,
) => fetchLists.mockResolvedValueOnce({ parts });

beforeEach(async () => {
  fetchLists.mockReset();
  await store.clear('lists');
});

test('a list is replaced when its hash changed, kept while it is current, emptied when forbidden', async () => {
  expect(await lists.readLocal(['services'])).toBeNull();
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
  expect(await lists.readLocal(all)).toEqual(held);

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

test('records that can’t be read are left out; a list that only counts whole keeps its former content and hash', async () => {
  const odd = ['Ana', { name: 'Luz' }];
  answer({
    employees: { hash: 'e1', changed: true, data: odd },
    hours: { hash: 'h1', changed: true, data: odd },
  });
  await expect(lists.sync(['employees', 'hours'])).rejects.toThrow('lists: la respuesta no se puede leer');
  expect(await lists.readLocal(['employees'])).toMatchObject({ employees: ['Ana'], hours: null });
  expect(await lists.readLocal(['hours'])).toBeNull();

  answer({ hours: { hash: 'h2', changed: true, data: ['nine'] } });
  await lists.sync(['hours']);
  answer({
    employees: { hash: 'e2', changed: true, data: 'odd' },
    hours: { hash: 'h3', changed: true, data: odd },
  });
  const held = { employees: ['Ana'], hours: ['nine'] };
  expect(await lists.syncEach(['employees', 'hours'])).toEqual({
    contents: held,
    unread: ['employees', 'hours'],
  });
  answer({});
  expect(await lists.sync(['employees', 'hours'])).toEqual(held);
  expect(fetchLists.mock.lastCall?.[0].knownHashes).toEqual({ employees: 'e1', hours: 'h2' });
});

test('another build of the app shows what is held, as far as it can read it, and asks for each list anew', async () => {
  answer({
    services: { hash: 's1', changed: true, data: ['cut'] },
    employees: { hash: 'e1', changed: true, data: ['Ana'] },
    closures: { hash: 'c1', changed: true, data: ['Sunday'] },
  });
  await lists.sync(['services', 'employees', 'closures']);
  const updated = open('2', { closures: z.string() });
  expect(await updated.readLocal(['services'])).toMatchObject({ services: ['cut'], employees: ['Ana'] });
  expect(await updated.readLocal(['closures'])).toBeNull();

  fetchLists.mockRejectedValueOnce(new Error('offline'));
  await expect(updated.sync(['services'])).rejects.toThrow('offline');
  for (const [asked, knownHashes] of [
    ['services', {}],
    ['employees', {}],
    ['services', { services: 's2' }],
  ] as const) {
    answer({ services: { hash: 's2', changed: true, data: ['color'] } });
    await updated.sync([asked]);
    expect(fetchLists.mock.lastCall?.[0].knownHashes).toEqual(knownHashes);
  }
  expect(await updated.readLocal(['services'])).toMatchObject({ services: ['color'], employees: ['Ana'] });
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
