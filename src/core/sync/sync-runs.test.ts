import { bumpLocalDataGeneration } from '#/core/data-generation';
import { countServerChange } from '#/core/server-changes';

import { SyncRuns } from './sync-runs';

const settled = () => new Promise((resolve) => setImmediate(resolve));

test.each([
  ['a change on the server', countServerChange],
  ['the local data were wiped', bumpLocalDataGeneration],
])('callers share a run, but not one that began before %s', async (_, happens) => {
  const begun: { resolve: (result: string) => void; reject: (error: Error) => void }[] = [];
  const runs = new SyncRuns<void, string>(
    () => new Promise((resolve, reject) => begun.push({ resolve, reject })),
  );
  const first = runs.run();
  await settled();
  expect(runs.run()).toBe(first);

  happens();
  const second = runs.run();
  expect(second).not.toBe(first);
  happens();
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
