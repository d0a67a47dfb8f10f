import { SqliteRowStore } from '#/core/database/row-store';

import { type CatalogListPart, HashSyncedLists } from './hash-synced-lists';

const store = new SqliteRowStore();
const fetchParts = jest.fn<
  Promise<Record<string, CatalogListPart>>,
  [lists: readonly string[], knownHashes: Record<string, string>]
>();
const lists = new HashSyncedLists(store, 'lists', fetchParts, (list, data) => {
  if (!Array.isArray(data)) throw new Error(`${list} is no list`);
});

beforeEach(async () => {
  fetchParts.mockReset();
  await store.clear('lists');
});

test('a list is replaced when its hash changed, kept while it is current, emptied when forbidden', async () => {
  expect(await lists.readLocal()).toBeNull();
  fetchParts.mockResolvedValueOnce({
    services: { hash: 's1', changed: true, data: ['cut'] },
    employees: { hash: 'e1', changed: true, data: ['Ana'] },
    closures: { hash: 'c1', changed: true, data: ['Sunday'] },
    hours: { hash: 'h1', changed: true },
  });
  const all = ['services', 'employees', 'closures', 'hours', 'unknown'];
  await lists.sync(all);

  fetchParts.mockResolvedValueOnce({
    services: { hash: 's1', changed: false },
    employees: { hash: 'e2', changed: true, data: ['Ana', 'Luz'] },
    closures: { hash: 'c1', changed: true, data: ['Sunday'], forbidden: true },
  });
  const held = { services: ['cut'], employees: ['Ana', 'Luz'], closures: null, hours: null };
  expect(await lists.sync(all)).toEqual({ ...held, unknown: null });
  expect(fetchParts).toHaveBeenLastCalledWith(all, {
    services: 's1',
    employees: 'e1',
    closures: 'c1',
    hours: 'h1',
  });
  expect(await lists.readLocal()).toEqual(held);

  fetchParts.mockResolvedValueOnce({});
  await lists.sync(['closures', 'employees']);
  expect(fetchParts).toHaveBeenLastCalledWith(['closures', 'employees'], { employees: 'e2' });
});

test('content that its owner cannot read never replaces what it could', async () => {
  fetchParts.mockResolvedValueOnce({ services: { hash: 's1', changed: true, data: ['cut'] } });
  await lists.sync(['services']);
  fetchParts.mockResolvedValueOnce({
    employees: { hash: 'e1', changed: true, data: ['Ana'] },
    services: { hash: 's2', changed: true, data: 'odd' },
  });
  await expect(lists.sync(['employees', 'services'])).rejects.toThrow('services is no list');
  expect(await lists.readLocal()).toEqual({ services: ['cut'] });
  fetchParts.mockResolvedValueOnce({});
  await lists.sync(['services']);
  expect(fetchParts).toHaveBeenLastCalledWith(['services'], { services: 's1' });
});

test('a caller never gets the answer of a sync that did not ask for all its lists', async () => {
  fetchParts.mockImplementation(async (asked) =>
    Object.fromEntries(asked.map((list) => [list, { hash: list, changed: true, data: [list] }])),
  );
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
  expect(fetchParts).toHaveBeenCalledTimes(2);
});
