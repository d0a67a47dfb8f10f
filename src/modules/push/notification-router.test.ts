import { createNotificationRouter } from './notification-router';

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
])('%j opens %s', (data, path) => {
  expect(createNotificationRouter()({ id: '1', data })).toBe(path);
});

test('a tap that the platform tells again opens nothing', () => {
  const route = createNotificationRouter();
  const tap = (id: string) => route({ id, data: { url: `/cita/${id}` } });
  expect([tap('1'), tap('1'), tap('2'), tap('2')]).toEqual(['/cita/1', null, '/cita/2', null]);
});
