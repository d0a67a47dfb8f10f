import { bumpLocalDataGeneration, PersonLeftError } from '#/core/data-generation';
import { serverChanges } from '#/core/server-changes';
import { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import { appendFile } from '#/platform/form-file.web';
import { AsyncStorageLocalStorage } from '#/platform/key-value-storage';
import { loopbackServer } from '#/testing/loopback-server';

import { SqliteHttpCache } from './http-cache';
import { HttpClient, type RequestOptions } from './http-client';
import type { StaffHttpClient } from './staff-http-client';

const server = loopbackServer();
const rejected = jest.fn();
let language = 'es';
let scope = 'client:1';

function client(): HttpClient {
  const session = { getValidAccessToken: async () => 'token-1' };
  const cache = { store: new SqliteHttpCache(), scope: () => scope };
  return new HttpClient(server.url, session, () => language, rejected, cache);
}

test('a request carries address, identity and language past caches; the caller has the last word on headers', async () => {
  server.answer = () => ({ body: { ok: true } });
  const params = { a: null, b: [1, 2], c: true, d: 'x y' };
  expect(await client().get('/api/posts?d=old&b=0', { params })).toEqual({ ok: true });
  await client().post('/api/posts', { title: 'ñ' }, { headers: { 'content-type': 'text/plain' } });
  await client().delete('/api/posts/7', { authenticated: false });

  const [get, post, anonymous] = server.requests;
  expect(get).toMatchObject({
    url: '/api/posts?d=x+y&b=0&b=1&b=2&c=true',
    headers: {
      authorization: 'Bearer token-1',
      'accept-language': 'es',
      'content-type': 'application/json',
      'cache-control': 'no-cache',
    },
  });
  expect(post).toMatchObject({ body: '{"title":"ñ"}', headers: { 'content-type': 'text/plain' } });
  expect(anonymous?.headers).not.toHaveProperty('authorization');
});

test.each<[unknown, string | null, number | null]>([
  [{ error: { code: 'X', retryAfterSeconds: 30 } }, 'X', 30],
  [{ code: 'X', retryAfterSeconds: 30 }, 'X', 30],
  [{ error: null, code: 'X' }, 'X', null],
  [{ error: 'X' }, null, null],
  [{ code: 7, retryAfterSeconds: '30' }, null, null],
  ['<html>', null, null],
  ['null', null, null],
])('a refusal with the body %j has the code %p and the wait %p', async (body, code, retryAfterSeconds) => {
  server.answer = () => ({ status: 404, body });
  await expect(client().delete('/api/admin/posts/7', { params: { a: 1 } })).rejects.toMatchObject({
    name: 'HttpError',
    message: 'DELETE /api/admin/posts/7 -> 404',
    status: 404,
    code,
    retryAfterSeconds,
  });
});

test.each<[string, unknown, RequestOptions, unknown[][]]>([
  ['without a code rejects the session', {}, {}, [['token-1']]],
  ['with a code only refuses', { code: 'WRONG_CODE' }, {}, []],
  ['to an anonymous request', {}, { authenticated: false }, []],
  ['to a request that keeps the session', {}, { keepsSessionOn401: true }, []],
  ['to a last request of a former session', {}, { accessToken: 'token-0' }, []],
])('a 401 %s', async (_, body, options, calls) => {
  rejected.mockClear();
  server.answer = () => ({ status: 401, body });
  await expect(client().post('/api/x', {}, options)).rejects.toMatchObject({ status: 401 });
  expect(rejected.mock.calls).toEqual(calls);
});

test('a verified read is answered from what is stored, for the same person and language only', async () => {
  server.answer = ({ headers }) =>
    headers['if-none-match'] === '"1"' ? { status: 304 } : { headers: { etag: '"1"' }, body: ['first'] };
  const read = () => client().get('/api/me', { verify: true });
  expect(await read()).toEqual(['first']);
  expect(await read()).toEqual(['first']);
  language = 'fr';
  await read();
  language = 'es';
  scope = 'client:2';
  await read();
  scope = 'client:1';
  await client().get('/api/me');
  expect(server.requests.map(({ headers }) => headers['if-none-match'])).toEqual([
    undefined,
    '"1"',
    undefined,
    undefined,
    undefined,
  ]);

  server.answer = () => ({ body: ['new'] });
  expect(await read()).toEqual(['new']);
  server.answer = () => ({ status: 304 });
  expect(await read()).toEqual(['first']);
  await expect(client().get('/api/me')).rejects.toMatchObject({ status: 304 });
});

test('an answer that is not JSON, or that comes after a wipe, is not stored', async () => {
  const read = () => client().get('/api/late', { verify: true });
  server.answer = () => ({ headers: { etag: '"1"' }, body: '<html>' });
  await expect(read()).rejects.toThrow(SyntaxError);
  server.answer = () => {
    bumpLocalDataGeneration();
    return { headers: { etag: '"2"' }, body: 'true' };
  };
  await expect(read()).rejects.toThrow(PersonLeftError);
  server.answer = () => ({ headers: { etag: '"3"' }, body: 'true' });
  const store = new SqliteHttpCache();
  const put: SqliteHttpCache['put'] = (...answer) => {
    // The person leaves while the answer waits to be stored.
    bumpLocalDataGeneration();
    return store.put(...answer);
  };
  const session = { getValidAccessToken: async () => 'token-1' };
  const cache = { store: { get: (key: string) => store.get(key), put }, scope: () => scope };
  await new HttpClient(server.url, session, () => language, rejected, cache).get('/api/late', {
    verify: true,
  });
  await read();
  expect(server.requests.map(({ headers }) => headers['if-none-match'] ?? 'none')).toEqual([
    'none',
    'none',
    'none',
    'none',
  ]);
});

test('the cache drops what was stored longest ago', async () => {
  const cache = new SqliteHttpCache(2);
  for (const key of ['a', 'b', 'a', 'c']) await cache.put(key, { etag: key, body: key });
  expect(await Promise.all(['a', 'b', 'c'].map((key) => cache.get(key)))).toEqual([
    { etag: 'a', body: 'a' },
    null,
    { etag: 'c', body: 'c' },
  ]);
});

test('whatever may have changed the server is counted, however it ended', async () => {
  server.answer = ({ url }) => ({ status: url === '/refused' ? 409 : 204 });
  const before = serverChanges();
  expect(await client().put('/api/a', {})).toBeUndefined();
  await client().postForm('/api/b', new FormData());
  await expect(client().post('/refused')).rejects.toThrow();
  const offline = new HttpClient('http://127.0.0.1:1', { getValidAccessToken: async () => null });
  await expect(offline.delete('/api/a')).rejects.toThrow();
  expect(serverChanges()).toBe(before + 4);
  await client().get('/api/a');
  await client().post('/api/a/sync', {}, { reads: true });
  expect(serverChanges()).toBe(before + 4);
});

describe('a request belongs to the person and the company that made it', () => {
  const tokenOf = (companyId: string) => `.${btoa(JSON.stringify({ companyId }))}.`;
  const left = 'La sesión es de otra persona.';
  const switched = 'La sesión es de otra empresa.';

  test.each<[string, 'person' | 'company', number, string]>([
    ['a stored answer is read', 'person', 0, left],
    ['the token is refreshed', 'person', 0, left],
    ['a refused token is refreshed', 'person', 1, left],
    ['the server answers', 'person', 1, left],
    ['the server fails', 'person', 1, left],
    ['a stored answer is read', 'company', 0, switched],
    ['the token is refreshed', 'company', 0, switched],
    ['a refused token is refreshed', 'company', 1, switched],
    ['the server answers', 'company', 1, 'done'],
  ])('while %s, another %s comes: %i sent, then "%s"', async (moment, who, sent, outcome) => {
    let acting = '';
    const now = (what: string) => {
      if (what !== moment) return;
      if (who === 'company') acting = 'b';
      else bumpLocalDataGeneration();
    };
    const session = {
      getValidAccessToken: async (refused?: string) => {
        now(refused ? 'a refused token is refreshed' : 'the token is refreshed');
        return tokenOf(acting);
      },
    };
    const put = jest.fn(async () => {});
    const get = async () => {
      now('a stored answer is read');
      return null;
    };
    const cache = { store: { get, put }, scope: () => 'staff' };
    const staff: StaffHttpClient = new HttpClient(server.url, session, undefined, rejected, cache);
    server.answer = () => {
      now('the server answers');
      now('the server fails');
      if (moment === 'a refused token is refreshed') return { status: 401 };
      return { status: moment === 'the server fails' ? 500 : 200, headers: { etag: '"1"' }, body: '"done"' };
    };
    const requests = [
      () => staff.get('/api/admin/x', { companyId: 'a', verify: true }),
      () => staff.post('/api/admin/x', {}, { companyId: 'a' }),
      () => staff.postForm('/api/admin/x', new FormData(), { companyId: 'a' }),
    ];
    rejected.mockClear();
    for (const request of moment === 'a stored answer is read' ? requests.slice(0, 1) : requests) {
      acting = 'a';
      server.requests = [];
      expect(await request().catch(({ message }) => message)).toBe(outcome);
      expect(server.requests).toHaveLength(sent);
    }
    expect(put).toHaveBeenCalledTimes(outcome === 'done' ? 1 : 0);
    expect(rejected).not.toHaveBeenCalled();
  });

  test('a quick sign-out and sign-in counts, also of the same person', async () => {
    const session = new SecureStoreSessionRepository(new AsyncStorageLocalStorage(), server.url);
    const signIn = () => session.applyLoginResult({ accessToken: 'without expiry', refreshToken: 'r' });
    await signIn();
    let answerRefresh = () => {};
    server.answer = () => new Promise((resolve) => (answerRefresh = () => resolve({ status: 500 })));
    const like = new HttpClient(server.url, session).post('/api/posts/1/like');
    while (server.requests.length === 0) await new Promise(setImmediate);
    await session.clearSession();
    await signIn();
    answerRefresh();
    await expect(like).rejects.toThrow(PersonLeftError);
    expect(server.requests.map(({ url }) => url)).toEqual(['/api/auth/token/refresh']);
  });

  test('one without an identity, or with that of a former session, goes through all this', async () => {
    server.answer = () => {
      bumpLocalDataGeneration();
      return { body: 'true' };
    };
    expect(await client().post('/api/x', {}, { authenticated: false })).toBe(true);
    expect(await client().post('/api/x', {}, { accessToken: 'token-0' })).toBe(true);
  });

  test('a session that is gone is for the server to refuse, or nobody would open it anew', async () => {
    server.answer = () => ({ status: 401 });
    const staff = new HttpClient(server.url, { getValidAccessToken: async () => null }, undefined, rejected);
    rejected.mockClear();
    await expect(staff.get('/api/admin/clients', { companyId: 'a' })).rejects.toMatchObject({ status: 401 });
    expect(rejected.mock.calls).toEqual([[null]]);
    expect(server.requests).toHaveLength(1);
  });
});

describe('a token that the server refuses, though the device takes it for a good one', () => {
  const lasting = (name: string) => `.${btoa(JSON.stringify({ name, exp: 4102444800 }))}.`;
  const [old, fresh] = [lasting('old'), lasting('new')];
  const refreshed = { body: { accessToken: fresh, refreshToken: 'r2' } };

  test.each<[string, object, string[], object, unknown[][], string | null]>([
    ['is replaced once for all requests', refreshed, [fresh], { value: 'done' }, [], fresh],
    [
      'rejects the session if the next one is, too',
      refreshed,
      [],
      { reason: { status: 401 } },
      [[fresh]],
      fresh,
    ],
    [
      'rejects the session if the refresh is, too',
      { status: 401 },
      [],
      { reason: { status: 401 } },
      [[null]],
      null,
    ],
    [
      'leaves the session while the server gives no new one',
      { status: 503 },
      [],
      { reason: { name: 'SessionRefreshUnreachableError' } },
      [],
      old,
    ],
  ])('%s', async (_, refresh, accepted, outcome, rejections, held) => {
    const session = new SecureStoreSessionRepository(new AsyncStorageLocalStorage(), server.url);
    await session.applyLoginResult({ accessToken: old, refreshToken: 'r1' });
    const http = new HttpClient(server.url, session, undefined, rejected);
    server.answer = async ({ url, headers }) => {
      if (url === '/api/auth/token/refresh') {
        // Long enough for all refusals to arrive.
        await new Promise((resolve) => setTimeout(resolve, 50));
        return refresh;
      }
      return accepted.some((token) => headers.authorization === `Bearer ${token}`)
        ? { body: '"done"' }
        : { status: 401 };
    };
    rejected.mockClear();
    const outcomes = await Promise.allSettled([
      http.get('/api/x'),
      http.post('/api/x', { a: 1 }),
      http.postForm('/api/x', new FormData()),
    ]);
    expect(outcomes).toMatchObject([outcome, outcome, outcome]);
    expect(server.requests.filter(({ url }) => url !== '/api/x')).toHaveLength(1);
    expect(rejected.mock.calls).toEqual([...rejections, ...rejections, ...rejections]);
    expect(session.getCurrentSession()?.accessToken ?? null).toBe(held);
  });
});

describe('an upload', () => {
  test('sends the file under its name and type', async () => {
    server.answer = () => ({ body: { id: 1 } });
    const form = new FormData();
    await appendFile(form, 'photo', { uri: 'data:,jpeg', fileName: 'photo-1-0.jpg', mimeType: 'image/jpeg' });
    expect(await client().postForm('/api/photos', form, { params: { a: 1 } })).toEqual({ id: 1 });

    const [request] = server.requests;
    expect(request).toMatchObject({ url: '/api/photos?a=1', headers: { authorization: 'Bearer token-1' } });
    expect(request?.headers['content-type']).toMatch(/^multipart\/form-data; boundary=/);
    expect(request?.body).toMatch(
      /name="photo"; filename="photo-1-0.jpg"\r\nContent-Type: image\/jpeg\r\n\r\njpeg/,
    );
  });

  test('tells a network that fails from an answer that takes too long', async () => {
    const offline = new HttpClient('http://127.0.0.1:1', { getValidAccessToken: async () => null });
    await expect(offline.postForm('/api/photos', new FormData())).rejects.toThrow(
      'POST /api/photos -> network error',
    );

    jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    server.answer = () => {
      jest.advanceTimersByTime(120_000);
      return { stalls: true };
    };
    await expect(client().postForm('/api/photos', new FormData())).rejects.toThrow(
      'POST /api/photos -> timeout',
    );
    jest.useRealTimers();
  });
});
