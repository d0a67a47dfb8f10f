import { waitFor } from '@testing-library/react-native';

import { loopbackServer } from '#/testing/loopback-server';

import { SecureStoreSessionRepository, STORAGE_KEY } from './session-repository';
import { SecureStoreStaffSessionRepository } from './staff-session-repository';

const server = loopbackServer();
const stored = new Map<string, string>();
const storage = {
  getItem: jest.fn(async (key: string) => stored.get(key) ?? null),
  setItem: jest.fn(async (key: string, value: string) => void stored.set(key, value)),
  removeItem: jest.fn(async (key: string) => void stored.delete(key)),
};
const brokenStore = async () => {
  throw new Error('keychain locked');
};

const consumer = () => new SecureStoreSessionRepository(storage, server.url);
const staff = () => new SecureStoreStaffSessionRepository(storage, server.url);

/** An access token with characters that only the URL form of base64 has. */
function token(name: string, secondsLeft: number): string {
  const payload = JSON.stringify({ name, exp: Date.now() / 1000 + secondsLeft, note: '??>>~~' });
  return `h.${Buffer.from(payload).toString('base64url')}.s`;
}

const asked = () =>
  server.requests.map(({ url, body }) => `${url.replace(/^\/api\/[a-z-]*auth/, '')} ${body}`);

beforeEach(() => stored.clear());

test('requests that need a new token share one refresh and all get it', async () => {
  const fresh = { accessToken: token('fresh', 3600), refreshToken: 'r2' };
  server.answer = () => ({ body: fresh });
  const session = staff();
  const lasting = token('lasting', 70);
  await session.applyTokens(lasting, 'r0');
  expect(await session.getValidAccessToken()).toBe(lasting);
  expect(server.requests).toEqual([]);

  await session.applyTokens(token('ending', 59), 'r1');
  const given = await Promise.all(Array.from({ length: 10 }, () => session.getValidAccessToken()));
  expect(new Set(given)).toEqual(new Set([fresh.accessToken]));
  expect(server.requests).toMatchObject([
    { url: '/api/staff-auth/token/refresh', body: '{"refreshToken":"r1"}' },
  ]);

  const restarted = staff();
  await restarted.hydrate();
  expect(restarted.getCurrentSession()).toEqual(fresh);
});

test.each([
  [{ status: 500 }, 'HTTP 500'],
  [{ body: { accessToken: 'a' } }, 'respuesta sin tokens'],
  [{ body: 'null' }, 'respuesta sin tokens'],
  [{ body: '<html>' }, 'Unexpected token'],
])('a refresh answered %j fails the request and keeps the session', async (reply, detail) => {
  server.answer = () => reply;
  const session = staff();
  await session.applyTokens('without expiry', 'r1');
  await expect(session.getValidAccessToken()).rejects.toThrow(`No se pudo refrescar la sesión: ${detail}`);
  expect(session.isLoggedIn()).toBe(true);
  expect(stored.size).toBe(1);
});

test.each([400, 401, 403])(
  'a refresh refused with %d ends the session and keeps the phone',
  async (status) => {
    server.answer = () => ({ status });
    const session = consumer();
    session.setPhone('573001112233');
    await session.applyLoginResult({ accessToken: 'a', refreshToken: 'r', clientName: 'Uno' });
    expect(await session.getValidAccessToken()).toBeNull();
    expect([session.isLoggedIn(), session.getPhone(), stored.size]).toEqual([false, '573001112233', 0]);
  },
);

test.each([
  [
    'new tokens',
    { body: { accessToken: token('A late', 3600), refreshToken: 'a2' } },
    ['/logout {"refreshToken":"a2"}'],
  ],
  ['a refusal', { status: 401 }, []],
])('%s for a former session change nothing in the one held now', async (_, late, logouts) => {
  let answerRefresh = () => {};
  server.answer = ({ url }) =>
    url.endsWith('/logout') ? {} : new Promise((resolve) => (answerRefresh = () => resolve(late)));
  const refreshing = async (session: { getValidAccessToken(): Promise<string | null> }) => {
    const waiting = session.getValidAccessToken();
    while (server.requests.length === 0) await new Promise(setImmediate);
    return { waiting };
  };

  const session = staff();
  await session.applyTokens(token('A', 0), 'a1');
  const { waiting } = await refreshing(session);
  const companyB = { accessToken: token('B', 3600), refreshToken: 'b1' };
  await session.applyTokens(companyB.accessToken, companyB.refreshToken);
  answerRefresh();
  expect(await waiting).toBe(companyB.accessToken);
  expect(session.getCurrentSession()).toEqual(companyB);
  expect([...stored.values()]).toEqual([JSON.stringify(companyB)]);

  server.requests = [];
  await session.applyTokens(token('B', 0), 'b1');
  const leaving = await refreshing(session);
  await session.logout();
  expect([session.getCurrentSession(), stored.size]).toEqual([null, 0]);
  answerRefresh();
  expect(await leaving.waiting).toBeNull();
  expect([session.getCurrentSession(), stored.size]).toEqual([null, 0]);
  // Only the latest token ends the session on the server.
  const lastRequests = ['/token/refresh {"refreshToken":"b1"}', ...logouts];
  await waitFor(() => expect(asked()).toEqual(lastRequests));
});

test('a session does not wait for the refresh of the one before it', async () => {
  const fresh = { accessToken: token('fresh', 3600), refreshToken: 'b2' };
  server.answer = ({ body }) => (body.includes('a1') ? new Promise(() => {}) : { body: fresh });
  const session = staff();
  await session.applyTokens(token('A', 0), 'a1');
  void session.getValidAccessToken().catch(() => {});
  await session.applyTokens(token('B', 0), 'b1');
  expect(await session.getValidAccessToken()).toBe(fresh.accessToken);
});

test('the profile survives restarts, and a sign-in without a name keeps the one before', async () => {
  const session = consumer();
  await session.applyLoginResult({ accessToken: 'a', refreshToken: 'r', clientName: null });
  expect(session.isLoggedIn()).toBe(false);
  await session.completeLogin('Uno');
  await session.applyLoginResult({ accessToken: 'a2', refreshToken: 'r2', clientName: '' });

  const restarted = consumer();
  await restarted.hydrate();
  expect(restarted.getCurrentSession()).toEqual({
    accessToken: 'a2',
    refreshToken: 'r2',
    clientName: 'Uno',
    phone: '',
  });
  expect(restarted.isLoggedIn()).toBe(true);

  for (const unreadable of ['', '{"acc', 'null', '{"accessToken":"a"}']) {
    stored.set(STORAGE_KEY, unreadable);
    const empty = consumer();
    await empty.hydrate();
    expect(empty.getCurrentSession()).toBeNull();
  }
});

test('a session that cannot be stored leaves the former one', async () => {
  const session = consumer();
  await session.applyLoginResult({ accessToken: 'a', refreshToken: 'r', clientName: 'Uno' });
  const before = session.getCurrentSession();
  storage.setItem.mockImplementationOnce(brokenStore);
  const failing = session.applyLoginResult({ accessToken: 'b', refreshToken: 's', clientName: 'Dos' });
  await expect(failing).rejects.toThrow('keychain locked');
  expect(session.getCurrentSession()).toEqual(before);
});

test('signing out waits for the device only, whatever fails on the way', async () => {
  const session = consumer();
  let answerLogout = () => {};
  server.answer = () => new Promise((resolve) => (answerLogout = () => resolve({ status: 500 })));
  await session.applyLoginResult({ accessToken: token('A', 3600), refreshToken: 'r', clientName: 'Uno' });
  const leaving = session.logout();
  expect(session.getCurrentSession()).toBeNull();
  await leaving;
  expect(stored.size).toBe(0);
  await waitFor(() => expect(asked()).toEqual(['/logout {"refreshToken":"r"}']));
  answerLogout();

  await session.applyLoginResult({ accessToken: token('A', 3600), refreshToken: 's', clientName: 'Uno' });
  storage.removeItem.mockImplementationOnce(brokenStore);
  await expect(session.logout()).rejects.toThrow('keychain locked');
  await waitFor(() => expect(asked()).toHaveLength(2));
  answerLogout();

  await session.applyLoginResult({ accessToken: 'b', refreshToken: 's', clientName: null });
  expect(session.getCurrentSession()).toMatchObject({ clientName: null, phone: '' });
});

test.each([
  ['good for a while', 3600, {}, 'A', ['/logout {"refreshToken":"r"}']],
  [
    'expired',
    -5,
    { body: { accessToken: 'fresh', refreshToken: 's' } },
    'fresh',
    ['/token/refresh {"refreshToken":"r"}', '/logout {"refreshToken":"s"}'],
  ],
  ['refused', -5, { status: 401 }, null, ['/token/refresh {"refreshToken":"r"}']],
])('the last request of a session whose token is %s', async (_, secondsLeft, refresh, given, requests) => {
  server.answer = ({ url }) => (url.endsWith('/refresh') ? refresh : {});
  const session = consumer();
  const accessToken = token('A', secondsLeft);
  await session.applyLoginResult({ accessToken, refreshToken: 'r', clientName: 'Uno' });
  const lastRequest = jest.fn(async (last: Promise<string | null>) => last);
  await session.logout(lastRequest);
  await waitFor(() => expect(asked()).toEqual(requests));
  expect(await lastRequest.mock.results[0]?.value).toBe(given === 'A' ? accessToken : given);
});
