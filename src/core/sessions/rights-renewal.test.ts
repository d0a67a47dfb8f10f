import { HttpClient } from '#/core/http/http-client';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { loopbackServer } from '#/testing/loopback-server';

import { RightsRenewal } from './rights-renewal';
import { SecureStoreStaffSessionRepository } from './staff-session-repository';
import { TokenSignal } from './token-signal';

const server = loopbackServer();

test('a refused read has the rights renewed, but not each of many; without a team the session is over', async () => {
  const renewed: string[] = [];
  const session = new SecureStoreStaffSessionRepository(new AsyncStorageLocalStorage(), server.url, (token) =>
    renewed.push(token),
  );
  await session.applyTokens(`.${btoa('{"exp":4e9}')}.`, 'r1');
  const rejected = new TokenSignal();
  const onRejected = jest.fn();
  rejected.subscribe(onRejected);
  const renewal = new RightsRenewal(session, rejected);
  const refusals: Promise<void>[] = [];
  const http = new HttpClient(server.url, session, undefined, undefined, null, () =>
    refusals.push(renewal.renewAfterRefusal()),
  );
  const fresh = `.${btoa('{"exp":4e9,"perm":"fewer"}')}.`;
  let refresh: object = { body: { accessToken: fresh, refreshToken: 'r2' } };
  server.answer = ({ url }) => (url.endsWith('/refresh') ? refresh : { status: 403 });
  const askTwice = async () => {
    for (const _ of [1, 2])
      await expect(http.get('/api/admin/clients')).rejects.toMatchObject({ status: 403 });
    await Promise.all(refusals);
  };

  const clock = jest.spyOn(Date, 'now');
  await askTwice();
  expect(renewed).toEqual([fresh]);
  expect(onRejected).not.toHaveBeenCalled();

  clock.mockReturnValue(Date.now() + 61_000);
  refresh = { status: 403 };
  await askTwice();
  expect(onRejected.mock.calls).toEqual([[null]]);
  clock.mockRestore();
});
