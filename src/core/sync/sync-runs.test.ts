import { bumpLocalDataGeneration } from '#/core/data-generation';
import { countServerChange } from '#/core/server-changes';

import { SyncRuns } from './sync-runs';

const settled = () => new Promise((resolve) => setImmediate(resolve));

function setUp() {
  const begun: { resolve: (result: string) => void; reject: (error: Error) => void }[] = [];
  const runs = new SyncRuns<void, string>(
    () => new Promise((resolve, reject) => begun.push({ resolve, reject })),
  );
  return { runs, begun };
}

test('callers share a run, but not one that began before a change on the server', async () => {
  const { runs, begun } = setUp();
  const first = runs.run();
  await settled();
  expect(runs.run()).toBe(first);

  countServerChange();
  const second = runs.run();
  expect(second).not.toBe(first);
  countServerChange();
  expect(runs.run()).toBe(second);
  await settled();
  expect(begun).toHaveLength(1);

  begun[0]?.reject(new Error('offline'));
  await expect(first).rejects.toThrow('offline');
  await settled();
  begun[1]?.resolve('fresh');
  expect(await second).toBe('fresh');

  void runs.run();
  await settled();
  expect(begun).toHaveLength(3);
});

test('the next person’s sync doesn’t wait for the former one’s, whose answers nobody gets', async () => {
  const { runs, begun } = setUp();
  const former = [runs.run()];
  await settled();
  countServerChange();
  former.push(runs.run());

  bumpLocalDataGeneration();
  const next = runs.run();
  await settled();
  expect(begun).toHaveLength(2);
  begun[0]?.resolve('of the former person');
  begun[1]?.resolve('of the next person');
  expect(await next).toBe('of the next person');
  for (const run of former) await expect(run).rejects.toMatchObject({ name: 'PersonLeftError' });
  expect(begun).toHaveLength(2);
});
