import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';

import { createNotificationRouter } from './notification-router';

const start = () => createNotificationRouter(new AsyncStorageLocalStorage());

test.each([
  [{ url: '/notificaciones' }, '/notificaciones'],
  [{ url: '/cita/42?from=push' }, '/cita/42?from=push'],
  [{ url: '//example.com' }, null],
  [{ url: 'notificaciones' }, null],
  [{ url: 'https://example.com/' }, null],
  [{ url: 5 }, null],
  [{}, null],
  [null, null],
  [undefined, null],
])('%j opens %s', async (data, path) => {
  expect(await start()({ id: `${JSON.stringify(data)}`, data })).toBe(path);
});

test('a tap that the platform tells again opens nothing, not even at the next start', async () => {
  const route = start();
  const tap = (id: string) => ({ id, data: { url: `/cita/${id}` } });
  const paths = [];
  for (const id of ['1', '1', '2', '2']) paths.push(await route(tap(id)));
  expect(paths).toEqual(['/cita/1', null, '/cita/2', null]);
  expect(await start()(tap('1'))).toBeNull();
});
