import { SqliteRowStore } from '#/core/database/row-store';
import { bumpLocalDataGeneration } from '#/core/data-generation';

import { DeltaSyncedCollection } from './delta-synced-collection';
import type { SyncDelta } from './sync-page';

type Visit = { id: string; status: string };
const visit = (id: string, status = 'new'): Visit => ({ id, status });
const byId = (visits: Visit[]) => Object.fromEntries(visits.map(({ id, status }) => [id, status]));

const fetchDelta = jest.fn<Promise<SyncDelta<Visit>>, [string[], string | null]>();
const visits = new DeltaSyncedCollection(new SqliteRowStore(), 'visits', (row: Visit) => row.id, fetchDelta);

test('created, changed and removed rows arrive, in the answer as in the store', async () => {
  fetchDelta.mockResolvedValueOnce({
    changed: ['1', '2', '3'].map((id) => visit(id)),
    removedIds: [],
    syncedAt: 't1',
  });
  await visits.sync();
  expect(fetchDelta).toHaveBeenLastCalledWith([], null);

  fetchDelta.mockResolvedValueOnce({
    changed: [visit('2', 'confirmed'), visit('4'), visit('5')],
    removedIds: ['3', '5'],
    syncedAt: 't2',
  });
  const answer = await visits.sync();
  expect(fetchDelta).toHaveBeenLastCalledWith(['1', '2', '3'], 't1');
  expect(answer).toEqual([visit('1'), visit('2', 'confirmed'), visit('4')]);
  expect(byId(await visits.readLocal())).toEqual(byId(answer));

  await visits.patchLocal('1', (row) => ({ ...row, status: 'seen' }));
  await visits.patchLocal('unknown', () => visit('unknown'));
  expect(byId(await visits.readLocal())).toEqual({ 1: 'seen', 2: 'confirmed', 4: 'new' });
});

test('what was asked for before a wipe or a clear is not stored after it', async () => {
  const answer = { changed: [visit('9')], removedIds: [], syncedAt: 't3' };
  fetchDelta.mockImplementationOnce(async () => {
    await visits.clear();
    return answer;
  });
  await expect(visits.sync()).rejects.toThrow('visits: se borraron los datos durante la sincronización');
  fetchDelta.mockImplementationOnce(async () => {
    bumpLocalDataGeneration();
    return answer;
  });
  await expect(visits.sync()).rejects.toThrow('visits: se borraron los datos durante la sincronización');
  expect(await visits.readLocal()).toEqual([]);
});
