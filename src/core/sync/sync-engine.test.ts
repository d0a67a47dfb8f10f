import { SyncEngine } from './sync-engine';

const at = (millisecond: number) => `2026-03-01T10:00:00.${String(millisecond).padStart(3, '0')}Z`;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function setUp(lastSyncedAt: () => Promise<string | null>, collection = 'bookings') {
  const engine = new SyncEngine();
  const sync = jest.fn(async () => {});
  const unregister = engine.register({ collection, lastSyncedAt, sync });
  return { engine, sync, unregister };
}

test('notices are gathered until 400 ms pass without one, and the latest change counts', async () => {
  const { engine, sync } = setUp(async () => at(500));
  for (const modifiedAt of [at(100), at(500), at(200)]) {
    engine.notify({ collection: 'bookings', modifiedAt });
    await jest.advanceTimersByTimeAsync(399);
  }
  expect(sync).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(sync).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sync).toHaveBeenCalledTimes(1);
});

test.each([
  ['a change older than the last sync', [{ collection: 'bookings', modifiedAt: at(499) }], 0],
  ['a change of another collection', [{ collection: 'clients', modifiedAt: null }], 0],
  [
    'a change without an instant, then one with',
    [{ collection: 'bookings' }, { collection: 'bookings', modifiedAt: at(1) }],
    1,
  ],
  ['a change of everything', [undefined], 1],
  ['nothing named after a reconnection', [null], 1],
])('%s', async (_, notices, times) => {
  const { engine, sync } = setUp(async () => at(500));
  for (const notice of notices) engine.notify(notice as Parameters<SyncEngine['notify']>[0]);
  await engine.flush();
  expect(sync).toHaveBeenCalledTimes(times);
});

test('the targets of the moment are synced, each whatever happens to the others', async () => {
  const { engine, sync: gone, unregister } = setUp(async () => null);
  engine.notify({ collection: 'bookings', modifiedAt: at(1) });
  unregister();
  const failing = jest.fn().mockRejectedValue(new Error('offline'));
  const late = jest.fn(async () => {});
  engine.register({ collection: 'bookings', lastSyncedAt: async () => null, sync: failing });
  engine.register({
    collection: 'bookings',
    lastSyncedAt: () => Promise.reject(new Error('closed')),
    sync: late,
  });
  await engine.flush();
  expect([gone, failing, late].map((sync) => sync.mock.calls.length)).toEqual([0, 1, 1]);
});
