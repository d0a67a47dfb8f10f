import { createDemoServer, type DemoServer } from './server';

let server: DemoServer;
let address: string;

beforeAll(async () => {
  server = await createDemoServer();
  address = await server.listen();
});
afterAll(() => server.close());

function send(method: string, path: string, { token = '', body }: { token?: string; body?: unknown } = {}) {
  return fetch(address + path, {
    method,
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify(body),
  });
}

test('only a request without a good token is refused without a code', async () => {
  const { accessToken, refreshToken } = server.sessions.start('client', { sub: 'ana' });
  const expired = server.sessions.start('client', { sub: 'ana' }, 0);
  const staff = server.sessions.start('staff', { sub: 'luis', companyId: 'estudio-norte' });
  for (const token of ['', 'a.b.c', `${accessToken}x`, expired.accessToken, staff.accessToken]) {
    const refused = await send('POST', '/api/posts/1/like', { token });
    expect([refused.status, await refused.json()]).toEqual([401, {}]);
  }

  const refresh = () => send('POST', '/api/auth/token/refresh', { body: { refreshToken } });
  const renewed = (await (await refresh()).json()) as { accessToken: string };
  expect(await send('POST', '/api/posts/1/like', { token: renewed.accessToken })).toMatchObject({
    status: 204,
  });
  expect(await (await refresh()).json()).toEqual({ error: { code: 'INVALID_REFRESH_TOKEN' } });
});

test('the switches treat the requests that they name', async () => {
  const statuses: number[] = [];
  server.when('GET /api/companies/*', { status: 503, times: 2 });
  for (const path of ['companies/1', 'services/1', 'companies/1', 'companies/1']) {
    statuses.push((await send('GET', `/api/${path}/photo`)).status);
  }
  expect(statuses).toEqual([503, 200, 503, 200]);

  const token = server.sessions.start('client', { sub: 'ana' }).accessToken;
  const like = (id: string) => send('POST', `/api/posts/${id}/like`, { token });
  const likes = () => server.world.likedPosts.map(({ id }) => id);

  const lift = server.when('POST /api/posts/*', { delayMs: 60_000 });
  const lost = like('done');
  while (!likes().includes('done')) await new Promise(setImmediate);
  server.goAway();
  lift();
  await expect(lost).rejects.toThrow();
  await expect(like('not done')).rejects.toThrow();
  server.comeBack();
  await like('done later');
  expect(likes()).toEqual(['1', 'done', 'done later']);
});
