import { connect } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

import type { HubConnection } from '@microsoft/signalr';

import type { SyncChange } from '#/core/sync/sync-engine';
import { connectHub } from '#/modules/agenda/server/connect-hub';

import { NORTE_CLOSED_ON } from './salon-schedules';
import { openDay } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const INTERVALS_ONLY = {
  doNotFake: [
    ...(['Date', 'hrtime', 'nextTick', 'performance', 'queueMicrotask'] as const),
    ...(['setImmediate', 'clearImmediate', 'setTimeout', 'clearTimeout'] as const),
  ],
};

let server: DemoServer;
let address: string;
let connections: HubConnection[];

beforeEach(async () => {
  connections = [];
  jest.useFakeTimers(INTERVALS_ONLY);
  server = await createDemoServer();
  address = await server.listen();
});
afterEach(async () => {
  jest.useRealTimers();
  for (const connection of connections) await connection.stop();
  await server.close();
});

/** The app's connection, and what it hears. */
async function listen(personId: string, companyId: string, longestSilenceMs = 30_000) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId });
  const connection = connectHub(`${address}/hubs/calendar`, async () => accessToken);
  connection.serverTimeoutInMilliseconds = longestSilenceMs;
  const heard: SyncChange[] = [];
  connection.on('calendarChanged', (change) => heard.push(change));
  connections.push(connection);
  await connection.start();
  return { connection, heard, accessToken };
}

async function send(method: string, path: string, accessToken: string, body?: object) {
  const headers = { 'Content-Type': 'application/json', 'Idempotency-Key': path };
  const answer = await fetch(address + path, {
    method,
    headers: { ...headers, Authorization: `Bearer ${accessToken}` },
    body: JSON.stringify(body),
  });
  expect(answer.ok).toBe(true);
}

test('a company hears of every change in its agenda, whoever made it', async () => {
  const marta = await listen('marta', 'estudio-norte');
  const luis = await listen('luis', 'estudio-norte');
  const other = await listen('luis', 'barberia-sur');
  const ana = server.sessions.start('client', { sub: 'ana' }).accessToken;
  const before = server.world.now();
  const { companies, bookings } = server.world;
  const date = openDay(companies[0]!, 6);

  const corte = { companyId: 'estudio-norte', serviceId: 'corte', employeeId: null, date, time: '10:00' };
  const answer = server.when('POST /api/bookings', { delayMs: 60_000 });
  const booked = send('POST', '/api/bookings', ana, corte);
  // Others hear of it before the one who did it.
  while (luis.heard.length === 0) await sleep(5);
  answer();
  await booked;
  await send('POST', `/api/bookings/${bookings.at(-1)!.groupId}/cancel`, ana);
  await send('PUT', '/api/clients/language', ana, { language: 'en' });
  const closure = { dayOfWeek: NORTE_CLOSED_ON, employeeId: null, startTime: null, endTime: null };
  await send('POST', '/api/admin/weekly-closures', luis.accessToken, closure);

  for (const { heard } of [marta, luis]) {
    while (heard.length < 3) await sleep(5);
    expect(heard.map(({ collection }) => collection)).toEqual(['bookings', 'bookings', 'weeklyClosures']);
    expect(heard.every(({ modifiedAt }) => modifiedAt! > before)).toBe(true);
  }
  expect(other.heard).toEqual([]);
});

test('a connection lasts until the server goes away, and comes back with it', async () => {
  const { connection } = await listen('marta', 'estudio-norte', 1000);
  const closed = new Promise((resolve) => connection.onclose(resolve));
  for (let round = 0; round < 12; round++) {
    await sleep(100);
    jest.advanceTimersByTime(15_000);
  }
  expect(connection.state).toBe('Connected');

  server.goAway();
  await closed;
  await expect(connection.start()).rejects.toThrow();
  server.comeBack();
  await connection.start();
});

test('only who works there listens, from any page', async () => {
  const question = await fetch(`${address}/hubs/calendar/negotiate`, { method: 'OPTIONS' });
  expect(question.headers.get('access-control-allow-origin')).toBe('*');
  expect(question.headers.get('access-control-allow-headers')).toContain('X-SignalR-User-Agent');

  const { accessToken } = server.sessions.start('client', { sub: 'ana' });
  for (const token of ['', accessToken]) {
    const connection = connectHub(`${address}/hubs/calendar`, async () => token);
    await expect(connection.start()).rejects.toThrow('401');
  }
});

test('whoever breaks off or talks nonsense ends only their own connection', async () => {
  const { accessToken } = server.sessions.start('staff', { sub: 'marta', companyId: 'estudio-norte' });
  const nonsense = [0x81, 0x80 + 8, 0, 0, 0, 0, ...Buffer.from('nonsense')];
  for (const [token, message] of [
    ['refused'],
    [accessToken, nonsense],
    [accessToken, [0xff, 0xff]],
  ] as const) {
    const socket = connect(Number(new URL(address).port), '127.0.0.1').on('error', () => {});
    socket.write(
      [
        `GET /hubs/calendar?access_token=${token} HTTP/1.1`,
        'Host: demo',
        'Connection: Upgrade',
        'Upgrade: websocket',
        'Sec-WebSocket-Version: 13',
        `Sec-WebSocket-Key: ${btoa('a key of 16 byte')}`,
        '\r\n',
      ].join('\r\n'),
    );
    if (message) {
      await new Promise((resolve) => socket.once('data', resolve));
      socket.write(Buffer.from(message));
      await sleep(20);
    }
    socket.resetAndDestroy();
    await sleep(20);
  }
  const { heard } = await listen('luis', 'estudio-norte');
  expect(heard).toEqual([]);
});
