import { bumpLocalDataGeneration } from '#/core/data-generation';
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import { createWaitlistModule } from './create-waitlist-module';

const entry = (id: string) => ({
  id,
  companyId: 'c',
  companyName: 'Lumen',
  companySlug: 'lumen',
  serviceId: 's',
  serviceName: 'Corte',
  fromDate: '2026-03-05',
  fromTime: '10:30:00',
  toDate: '2026-03-05',
  toTime: '11:15:00',
  status: 'waiting',
});
const request = {
  companyId: 'c',
  serviceId: 's',
  employeeId: null,
  date: '2026-03-05',
  fromTime: '10:30:00',
  toTime: '11:15:00',
};

const server = loopbackServer();
let waitlist: ReturnType<typeof createWaitlistModule>;
const storedIds = async () => (await waitlist.getLocalWaitlistUseCase.execute())?.map(({ id }) => id);

beforeAll(() => {
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  waitlist = createWaitlistModule({ httpClient, rowStore: new SqliteRowStore() });
});

test('the stored list is the server’s latest, and none before the first sync', async () => {
  expect(await storedIds()).toBeUndefined();
  server.answer = () => ({ body: [entry('1'), entry('2')] });
  await waitlist.syncWaitlistUseCase.execute();
  server.answer = () => ({ body: [entry('2'), entry('3')] });
  await waitlist.syncWaitlistUseCase.execute();
  expect((await storedIds())?.sort()).toEqual(['2', '3']);

  server.answer = () => ({ body: [] });
  await waitlist.syncWaitlistUseCase.execute();
  expect(await storedIds()).toEqual([]);
});

test.each([
  [0, 'confirmed'],
  [2, 'slot-taken-with-alternate'],
  [9, 'stale'],
  [-1, 'stale'],
])(
  'the outcome %d of taking an offer is "%s"; the list is read once after it, even if a screen asks for it too',
  async (outcome, word) => {
    server.answer = ({ method }) => (method === 'GET' ? { status: 503 } : { body: { outcome } });
    expect(await waitlist.takeWaitlistOfferUseCase.execute('a/b')).toBe(word);
    await expect(waitlist.syncWaitlistUseCase.execute()).rejects.toThrow('503');
    expect(server.requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
      'POST /api/clients/me/waitlist/a%2Fb/take',
      'GET /api/clients/me/waitlist',
    ]);
  },
);

test('a list that was asked for before leaving does not bring the entry back', async () => {
  let leave = () => {};
  const hasLeft = new Promise<void>((resolve) => (leave = resolve));
  let isFirstList = true;
  server.answer = async ({ method }) => {
    if (method === 'POST') {
      leave();
      return { status: 204 };
    }
    if (!isFirstList) return { body: [entry('2')] };
    isFirstList = false;
    await hasLeft;
    await new Promise((resolve) => setTimeout(resolve, 50));
    return { body: [entry('1'), entry('2')] };
  };
  await Promise.all([waitlist.syncWaitlistUseCase.execute(), waitlist.leaveWaitlistUseCase.execute('1')]);
  await waitlist.syncWaitlistUseCase.execute();
  expect(await storedIds()).toEqual(['2']);
});

test('a list that was asked for before a wipe is not stored after it', async () => {
  server.answer = () => {
    bumpLocalDataGeneration();
    return { body: [entry('of the former user')] };
  };
  await expect(waitlist.syncWaitlistUseCase.execute()).rejects.toMatchObject({ name: 'PersonLeftError' });
  expect(await storedIds()).toEqual(['2']);
});

test.each([
  [409, 'RANGE_NOT_FUTURE', 'quorvane.waitlist.error.past'],
  [404, undefined, 'quorvane.waitlist.error.unavailable'],
  [409, 'EMPLOYEE_SERVICE_MISMATCH', 'quorvane.waitlist.error.unavailable'],
  [400, undefined, 'quorvane.waitlist.error.generic'],
])('a refusal to join with %d %s shows %s', async (status, code, messageKey) => {
  server.answer = () => ({ status, body: { error: { code } } });
  await expect(waitlist.joinWaitlistUseCase.execute(request)).rejects.toMatchObject({
    name: 'WaitlistJoinError',
    messageKey,
  });
});

test('joining counts as done once the server has accepted it; an empty window is not sent', async () => {
  server.answer = ({ method }) =>
    method === 'GET' ? { status: 503 } : { body: { id: '4', alreadyJoined: true } };
  expect(await waitlist.joinWaitlistUseCase.execute(request)).toEqual({ id: '4', alreadyJoined: true });
  server.requests = [];
  await expect(
    waitlist.joinWaitlistUseCase.execute({ ...request, toTime: request.fromTime }),
  ).rejects.toThrow('rango');
  expect(server.requests).toEqual([]);
});
