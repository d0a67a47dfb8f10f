import { bumpLocalDataGeneration, PersonLeftError } from '#/core/data-generation';
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpError } from '#/core/http/http-error';

import { PendingActionsQueue, type PendingActionSenders } from './pending-actions-queue';

const offline = new TypeError('Network request failed');
const store = new SqliteRowStore();
const answer = jest.fn<Promise<void>, [toggle: string]>();
const sent = () => answer.mock.calls.map(([toggle]) => toggle);

let queue: PendingActionsQueue;

beforeEach(async () => {
  await store.clear('pending-actions');
  answer.mockReset().mockResolvedValue();
  const sender = (kind: string) => (id: string, on: boolean) => answer(`${kind} ${id} ${on ? 'on' : 'off'}`);
  const senders: PendingActionSenders = {
    like: sender('like'),
    save: sender('save'),
    follow: sender('follow'),
    mute: sender('mute'),
  };
  queue = new PendingActionsQueue(store, senders);
});

/** Queues the toggles, in order, without the server hearing of any. */
async function enqueueOffline(...toggles: Parameters<PendingActionsQueue['enqueue']>[]) {
  answer.mockRejectedValue(offline);
  for (const toggle of toggles) await queue.enqueue(...toggle);
  await queue.flush();
  answer.mockReset().mockResolvedValue();
}

test('toggles wait in order, only the latest of each kind and target', async () => {
  await enqueueOffline(['like', '1', true], ['save', '1', true], ['like', '2', true], ['like', '1', false]);
  const listener = jest.fn();
  queue.onSent(listener);

  expect(await queue.flush()).toBe(3);

  expect(sent()).toEqual(['save 1 on', 'like 2 on', 'like 1 off']);
  expect(listener.mock.calls.map(([action]) => action.kind)).toEqual(['save', 'like', 'like']);
  expect(await queue.pending()).toEqual([]);
  expect(await queue.flush()).toBe(0);
});

test('what is undone during a send is sent as it stands then, in the same drain', async () => {
  await enqueueOffline(['follow', 'x', true], ['like', '1', true]);
  answer.mockImplementationOnce(async () => {
    await queue.enqueue('like', '1', false);
    await queue.enqueue('follow', 'x', false);
  });

  expect(await queue.flush()).toBe(3);

  expect(sent()).toEqual(['follow x on', 'like 1 off', 'follow x off']);
  expect(await queue.pending()).toEqual([]);
});

test.each([
  [404, true],
  [422, true],
  [401, false],
  [408, false],
  [429, false],
  [500, false],
  [null, false],
])('a toggle answered with %p is dropped: %p', async (status, isDropped) => {
  await enqueueOffline(['mute', 'x', true], ['like', '1', true]);
  const listener = jest.fn();
  queue.onSent(listener);
  answer.mockRejectedValueOnce(status ? new HttpError(status, null, 'refused') : offline);

  expect(await queue.flush()).toBe(isDropped ? 1 : 0);
  expect(listener).toHaveBeenCalledTimes(isDropped ? 1 : 0);
  expect((await queue.pending()).map((action) => action.kind)).toEqual(isDropped ? [] : ['mute', 'like']);
});

test("what is left of a user who is gone isn't sent, but what the next one asked for meanwhile is", async () => {
  await enqueueOffline(['like', '1', true], ['like', '2', true]);
  answer.mockImplementationOnce(async () => {
    await store.clear('pending-actions');
    bumpLocalDataGeneration();
    await queue.enqueue('follow', 'x', true);
    throw new PersonLeftError();
  });

  expect(await queue.flush()).toBe(1);
  expect(sent()).toEqual(['like 1 on', 'follow x on']);
});
