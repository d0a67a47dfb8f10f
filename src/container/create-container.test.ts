import { loopbackServer } from '#/testing/loopback-server';

import { createContainer } from './create-container';
import { joinServices } from './join-services';

const server = loopbackServer();

test('no service hides another of the same name', () => {
  expect(() => joinServices({ a: 1, b: 1 }, { c: 2 }, { b: 3 })).toThrow('b');
  expect(createContainer('').syncEngine).toBeDefined();
  expect(createContainer('').calendarChanges).toBeDefined();
});

test('each toggle reaches the server as what it is', async () => {
  const { pendingActions } = createContainer(server.url);
  for (const on of [true, false]) {
    for (const kind of ['like', 'save', 'follow', 'mute'] as const) {
      await pendingActions.enqueue(kind, '1', on);
      await pendingActions.flush();
    }
  }
  expect(server.requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
    'POST /api/posts/1/like',
    'POST /api/posts/1/save',
    'POST /api/companies/1/follow',
    'POST /api/companies/1/mute',
    'DELETE /api/posts/1/like',
    'DELETE /api/posts/1/save',
    'DELETE /api/companies/1/follow',
    'DELETE /api/companies/1/mute',
  ]);
});
