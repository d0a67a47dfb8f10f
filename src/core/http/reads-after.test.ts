import { bumpLocalDataGeneration } from '#/core/data-generation';

import { readsAfter } from './reads-after';
import type { StaffHttpClient } from './staff-http-client';

test('only reads wait, and are not sent for somebody who has left meanwhile', async () => {
  const sent = jest.fn(async (path: string) => path);
  let open = () => {};
  const opened = new Promise<void>((resolve) => (open = resolve));
  const http = readsAfter(() => opened, { get: sent, post: sent } as unknown as StaffHttpClient);
  const inSalon = { companyId: 'salon' };

  const left = http.get('/former', inSalon);
  bumpLocalDataGeneration();
  const reads = [http.get('/day', inSalon), http.post('/sync', {}, { ...inSalon, reads: true })];
  await http.post('/book', {}, inSalon);
  expect(sent.mock.calls.map(([path]) => path)).toEqual(['/book']);
  open();
  expect(await Promise.all(reads)).toEqual(['/day', '/sync']);
  await expect(left).rejects.toThrow();
  expect(sent).toHaveBeenCalledTimes(3);
});
