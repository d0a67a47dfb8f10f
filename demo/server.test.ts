import { marksOf } from './marks';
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
  const { accessToken } = server.sessions.start('client', { sub: 'ana' });
  const expired = server.sessions.start('client', { sub: 'ana' }, 0);
  const staff = server.sessions.start('staff', { sub: 'luis', companyId: 'estudio-norte' });
  for (const token of ['', 'a.b.c', `${accessToken}x`, expired.accessToken, staff.accessToken]) {
    const refused = await send('POST', '/api/posts/estudio-norte-1/like', { token });
    expect([refused.status, await refused.json()]).toEqual([401, {}]);
  }
});

test('a refresh token serves until a minute after its successor did, as long as nobody signed out', async () => {
  const { refreshToken } = server.sessions.start('client', { sub: 'ana' });
  const refresh = async (token = refreshToken) => {
    const answer = await send('POST', '/api/auth/token/refresh', { body: { refreshToken: token } });
    return (await answer.json()) as { accessToken: string; refreshToken: string };
  };
  const refused = { error: { code: 'INVALID_REFRESH_TOKEN' } };
  const clock = jest.spyOn(Date, 'now');
  const wait = (ms: number) => clock.mockReturnValue(Date.now() + ms);

  await refresh();
  wait(24 * 60 * 60_000);
  const renewed = await refresh();
  const like = await send('POST', '/api/posts/estudio-norte-1/like', { token: renewed.accessToken });
  expect(like.status).toBe(204);

  await refresh(renewed.refreshToken);
  wait(59_000);
  const { refreshToken: latest } = await refresh(renewed.refreshToken);
  expect(await refresh()).toHaveProperty('accessToken');
  wait(2_000);
  expect(await refresh()).toEqual(refused);
  clock.mockRestore();

  await send('POST', '/api/auth/logout', { body: { refreshToken: latest } });
  for (const token of [latest, renewed.refreshToken]) expect(await refresh(token)).toEqual(refused);
});

test('only pictures may be kept by caches', async () => {
  const paths = ['/api/services/corte/photo', '/api/companies/estudio-norte', '/api/nothing'];
  const answers = await Promise.all(paths.map((path) => send('GET', path)));
  expect(answers.map(({ headers }) => headers.get('cache-control'))).toEqual([
    'public, max-age=31536000, immutable',
    'no-store',
    'no-store',
  ]);
});

test('the switches treat the requests that they name', async () => {
  const statuses: number[] = [];
  server.when('GET /api/companies/*', { status: 503, times: 2 });
  for (const path of [
    'companies/estudio-norte',
    'services/corte',
    'companies/estudio-norte',
    'companies/estudio-norte',
  ]) {
    statuses.push((await send('GET', `/api/${path}/photo`)).status);
  }
  expect(statuses).toEqual([503, 200, 503, 200]);

  const token = server.sessions.start('client', { sub: 'pablo' }).accessToken;
  const [done, notDone, answerLost, doneLater] = [1, 2, 3, 4].map((nth) => `estudio-norte-${nth}`);
  const like = (id = '') => send('POST', `/api/posts/${id}/like`, { token });
  const likes = () => marksOf(server.world.likedPosts, 'pablo').map(({ id }) => id);

  const lift = server.when('POST /api/posts/*', { delayMs: 60_000 });
  const lost = like(done);
  while (!likes().includes(done!)) await new Promise(setImmediate);
  server.goAway();
  lift();
  await expect(lost).rejects.toThrow();
  await expect(like(notDone)).rejects.toThrow();
  server.comeBack();
  server.when('POST /api/posts/*', { isLost: true, times: 1 });
  await expect(like(answerLost).then((answer) => answer.text())).rejects.toThrow();
  await like(doneLater);
  expect(likes()).toEqual([done, answerLost, doneLater]);
});
