import { z } from 'zod';

import { SqliteRowStore } from '#/core/database/row-store';
import { bumpLocalDataGeneration } from '#/core/data-generation';
import { captureError } from '#/core/monitoring';
import { engineOf } from '#/platform/database.node';

import { DeltaSyncedCollection } from './delta-synced-collection';
import { rowSchema } from './row-schema';

jest.mock('#/core/monitoring', () => ({ captureError: jest.fn() }));

/** The server calls the id `key`. */
const VisitSchema = z
  .object({ key: z.string(), status: z.enum(['new', 'confirmed']) })
  .transform(({ key, status }) => ({ id: key, status }));
type Visit = { id: string; status: string };

const fetchDelta = jest.fn<Promise<unknown>, [string[], string | null]>();
const open = (options?: { strict: boolean }) =>
  new DeltaSyncedCollection<Visit>(
    new SqliteRowStore(),
    'visits',
    rowSchema(VisitSchema, ({ key }) => key, options),
    fetchDelta,
  );
const visits = open();
const answer = (changed: Record<string, string>, removedIds: string[], syncedAt: string) =>
  fetchDelta.mockResolvedValueOnce({
    changed: Object.entries(changed).map(([key, status]) => ({ key, status })),
    removedIds,
    syncedAt,
  });
const byId = (rows: Visit[]) => Object.fromEntries(rows.map(({ id, status }) => [id, status]));
const stored = async () => byId(await visits.readLocal());

beforeEach(async () => {
  jest.clearAllMocks();
  await visits.clear();
});

test('created, changed and removed rows arrive, in the answer as in the store', async () => {
  answer({ 1: 'new', 2: 'new', 3: 'new' }, [], 't1');
  await visits.sync();
  expect(fetchDelta).toHaveBeenLastCalledWith([], null);

  answer({ 2: 'confirmed', 4: 'new', 5: 'new' }, ['3', '5'], 't2');
  const synced = await visits.sync();
  expect(fetchDelta).toHaveBeenLastCalledWith(['1', '2', '3'], 't1');
  expect(byId(synced)).toEqual({ 1: 'new', 2: 'confirmed', 4: 'new' });
  expect(await visits.readLocal()).toEqual(synced);

  await visits.patchLocal('1', (row) => ({ ...row, status: 'seen' }));
  await visits.patchLocal('unknown', () => ({ id: 'unknown', status: 'new' }));
  expect(await stored()).toEqual({ 1: 'seen', 2: 'confirmed', 4: 'new' });
});

test('a row that can’t be read any more is gone and reported, and the server is asked for it again', async () => {
  answer({ 1: 'new', 2: 'new' }, [], 't1');
  await visits.sync();
  answer({ 1: 'postponed by Ana', 2: 'confirmed' }, [], 't2');
  expect(byId(await visits.sync())).toEqual({ 2: 'confirmed' });
  expect(await stored()).toEqual({ 2: 'confirmed' });
  expect(captureError).toHaveBeenCalledTimes(1);
  expect(captureError).toHaveBeenCalledWith(expect.any(Error), {
    collection: 'visits',
    unreadable: [{ id: '1', problem: 'status: invalid_value' }],
  });

  answer({ 1: 'confirmed' }, [], 't3');
  expect(byId(await visits.sync())).toEqual({ 1: 'confirmed', 2: 'confirmed' });
  expect(fetchDelta).toHaveBeenLastCalledWith(['2'], 't2');

  answer({ 1: 'new', 2: 'postponed' }, [], 't4');
  await expect(open({ strict: true }).sync()).rejects.toThrow('status');
  expect(await stored()).toEqual({ 1: 'confirmed', 2: 'confirmed' });
});

test('an answer that the device has no room for is shown, reported and asked for again', async () => {
  answer({ 1: 'new' }, [], 't1');
  await visits.sync();
  const engine = engineOf('quorvane.db');
  engine.exec("CREATE TRIGGER full BEFORE INSERT ON rows BEGIN SELECT RAISE(ABORT, 'disk full'); END");
  answer({ 2: 'new' }, [], 't2');
  expect(byId(await visits.sync())).toEqual({ 1: 'new', 2: 'new' });
  expect(captureError).toHaveBeenCalledTimes(1);
  engine.exec('DROP TRIGGER full');

  answer({ 2: 'new' }, [], 't3');
  await visits.sync();
  expect(fetchDelta).toHaveBeenLastCalledWith(['1'], 't1');
  expect(await stored()).toEqual({ 1: 'new', 2: 'new' });
});

test('what was asked for before a wipe or a clear is neither stored nor shown after it', async () => {
  const late = { changed: [{ key: '9', status: 'new' }], removedIds: [], syncedAt: 't3' };
  answer({ 1: 'new' }, [], 't1');
  await visits.sync();
  fetchDelta.mockImplementationOnce(async () => {
    await visits.clear();
    return late;
  });
  await expect(visits.sync()).rejects.toThrow('visits: se borraron los datos durante la sincronización');
  fetchDelta.mockImplementationOnce(async () => {
    bumpLocalDataGeneration();
    return late;
  });
  await expect(visits.sync()).rejects.toMatchObject({ name: 'PersonLeftError' });
  expect(await visits.readLocal()).toEqual([]);
});
