import { bumpLocalDataGeneration } from '#/core/data-generation';
import { serverChanges } from '#/core/server-changes';
import { appendFile } from '#/platform/form-file.web';
import { loopbackServer } from '#/testing/loopback-server';

import { SqliteHttpCache } from './http-cache';
import { HttpClient, type RequestOptions } from './http-client';

const server = loopbackServer();
const rejected = jest.fn();
let language = 'es';
let scope = 'client:1';

function client(): HttpClient {
  const session = { getValidAccessToken: async () => 'token-1' };
  const cache = { store: new SqliteHttpCache(), scope: () => scope };
  return new HttpClient(server.url, session, () => language, rejected, cache);
}

test('a request carries address, identity and language; the caller has the last word on headers', async () => {
  server.answer = () => ({ body: { ok: true } });
  const params = { a: null, b: [1, 2], c: true, d: 'x y' };
  expect(await client().get('/api/posts?d=old&b=0', { params })).toEqual({ ok: true });
  await client().post('/api/posts', { title: 'ñ' }, { headers: { 'content-type': 'text/plain' } });
  await client().delete('/api/posts/7', { authenticated: false });

  const [get, post, anonymous] = server.requests;
  expect(get).toMatchObject({
    url: '/api/posts?d=x+y&b=0&b=1&b=2&c=true',
    headers: { authorization: 'Bearer token-1', 'accept-language': 'es', 'content-type': 'application/json' },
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
  expect(await read()).toBe(true);
  await read();
  expect(server.requests.map(({ headers }) => headers['if-none-match'])).toEqual([
    undefined,
    undefined,
    undefined,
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

test("a request about one company never goes out in another's name", async () => {
  let token: string | null = `.${btoa(JSON.stringify({ companyId: 'b' }))}.`;
  const staff = new HttpClient(server.url, { getValidAccessToken: async () => token }, undefined, rejected);
  await staff.get('/api/admin/clients', { companyId: 'b' });
  await expect(staff.get('/api/admin/clients', { companyId: 'a' })).rejects.toThrow();
  expect(server.requests).toHaveLength(1);

  // A session that is gone is for the server to refuse, or nobody would open it anew.
  token = null;
  rejected.mockClear();
  server.answer = () => ({ status: 401 });
  await expect(staff.get('/api/admin/clients', { companyId: 'a' })).rejects.toMatchObject({ status: 401 });
  expect(rejected).toHaveBeenCalledTimes(1);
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
