import { PersonLeftError } from '#/core/data-generation';
import { SqliteRowStore } from '#/core/database/row-store';
import { localDatabase } from '#/core/database/local-database';
import { HttpClient } from '#/core/http/http-client';
import { SecureStoreSessionRepository } from '#/core/sessions/session-repository';
import { SecureStoreStaffSessionRepository } from '#/core/sessions/staff-session-repository';
import { SecureStorage } from '#/platform/secure-storage';
import { loopbackServer } from '#/testing/loopback-server';

import { createAccountsModule } from './create-accounts-module';
import { readCompanySession } from './read-company-session';
import type { PushStep } from './sign-out-use-case';
import { PERSONAL_ACCOUNT } from './types';

const rowStore = new SqliteRowStore();
const SAVED = 'quorvane.accounts.active-company-id';

const mockStored = new Map<string, string>();
const mockStuck = new Set<string>();

jest.mock('#/platform/secure-storage', () => ({
  SecureStorage: class {
    async getItem(key: string) {
      return mockStored.get(key) ?? null;
    }
    async setItem(key: string, value: string) {
      mockStored.set(key, value);
    }
    async removeItem(key: string) {
      if (mockStuck.has(key)) throw new Error(`stuck: ${key}`);
      mockStored.delete(key);
    }
  },
}));

/** What the server gives for a company's session; a test may hold it back or give something else. */
let open: (companyId: string) => Promise<{ status?: number; body?: unknown }>;
let listArrives: Promise<void>;
/** What the server gives for a new token; by default nothing of use. */
let refresh: object;

const server = loopbackServer();
const sessionRequests = () => server.requests.filter(({ url }) => url === '/api/clients/me/staff-session');
server.answer = async ({ url, body }) => {
  if (url === '/api/staff-auth/token/refresh') return refresh;
  if (url !== '/api/clients/me/staff-session') return {};
  const { companyId } = JSON.parse(body);
  if (companyId !== null) return open(companyId);
  await listArrives;
  return { body: answer({ companies: ['a', 'b'].map(companyDto) }) };
};

beforeEach(() => {
  mockStored.clear();
  mockStuck.clear();
  listArrives = Promise.resolve();
  refresh = { status: 503 };
  open = async (companyId) => ({ body: answer(staffTokens(companyId)) });
});

test.each([
  ['the personal account without a choice', null, 'a', PERSONAL_ACCOUNT],
  ['the chosen company with its own session', 'a', 'a', { kind: 'company', companyId: 'a' }],
  ["nothing with another company's session", 'a', 'b', undefined],
  ['nothing without a session', 'a', null, undefined],
])('the device alone gives %s', async (_case, saved, held, active) => {
  const { accounts } = await signedIn({ saved, held });
  expect((await accounts.resolveInitialAccountUseCase.execute())?.active).toEqual(active);
  expect(server.requests).toEqual([]);
});

test('a load gives the companies and the one chosen last, for which it asks only when needed', async () => {
  const { accounts } = await signedIn({ saved: 'a', held: 'a' });
  const loaded = await accounts.loadAccountsUseCase.execute();
  expect(loaded).toMatchObject({
    companies: [{ companyId: 'a', name: 'Company a', slug: 'a-slug', profilePhotoBlobId: null }, {}],
    active: { kind: 'company', companyId: 'a' },
    companySession: { companyId: 'a' },
  });
  expect(sessionRequests()).toHaveLength(1);

  mockStored.set(SAVED, 'b');
  expect((await accounts.loadAccountsUseCase.execute()).companySession?.companyId).toBe('b');

  mockStored.set(SAVED, 'gone');
  expect((await accounts.loadAccountsUseCase.execute()).active).toBe(PERSONAL_ACCOUNT);
  expect(mockStored.has(SAVED)).toBe(false);
});

test.each([
  ['a refusal', { status: 403 }, PERSONAL_ACCOUNT],
  ['no tokens', { body: answer({}) }, PERSONAL_ACCOUNT],
  ["another company's tokens", { body: answer(staffTokens('b')) }, PERSONAL_ACCOUNT],
  ['a failure of the server', { status: 503 }, undefined],
  ['a limit', { status: 429 }, undefined],
  ['a conflict', { status: 409 }, undefined],
  ['no usable answer', { body: '{' }, undefined],
])(
  '%s for one company leaves the list, and the choice for the next time',
  async (_case, reply, expectedActive) => {
    const { accounts } = await signedIn({ saved: 'a', held: null });
    open = async () => reply;
    const { companies, active } = await accounts.loadAccountsUseCase.execute();
    expect(companies).toHaveLength(2);
    expect(active).toBe(expectedActive);
    expect(mockStored.get(SAVED)).toBe('a');
  },
);

test('a switch made during a load wins over it', async () => {
  const { accounts, actingFor } = await signedIn({ saved: 'a', held: 'a' });
  const list = held();
  listArrives = list.promise;
  const load = accounts.loadAccountsUseCase.execute();
  await accounts.switchAccountUseCase.execute('b');
  list.release();
  expect((await load).active).toEqual({ kind: 'company', companyId: 'b' });
  expect(actingFor()).toBe('b');
});

test('a switch made while a load opens the former company wins over it', async () => {
  const { accounts, actingFor } = await signedIn({ saved: 'a', held: null });
  const session = held();
  open = async (companyId) => {
    if (companyId === 'a') await session.promise;
    return { body: answer(staffTokens(companyId)) };
  };
  const load = accounts.loadAccountsUseCase.execute();
  await untilAsked(2);
  await accounts.switchAccountUseCase.execute(null);
  const toOther = accounts.switchAccountUseCase.execute('b');
  // Long enough for the switch to end first, if it could.
  await new Promise((resolve) => setTimeout(resolve, 50));
  session.release();
  expect((await load).active).toBe(PERSONAL_ACCOUNT);
  expect((await toOther).companySession?.companyId).toBe('b');
  expect([actingFor(), mockStored.get(SAVED)]).toEqual(['b', 'b']);
});

test.each([
  ['as they are now', { body: tokens({ companyId: 'a', perm: 'new' }) }, ['new']],
  ['the held ones while no answer comes', { status: 503 }, []],
  ['those of a new session when the former one is over', { status: 403 }, ['opened']],
])('the rights in a company are %s', async (_case, answered, permissions) => {
  const { accounts } = await signedIn({ saved: 'a', held: 'a' });
  refresh = answered;
  open = async () => ({ body: answer(tokens({ companyId: 'a', perm: 'opened' })) });
  expect((await accounts.loadAccountsUseCase.execute()).companySession?.permissions).toEqual(permissions);
});

test('whoever is taken out of a team loses what the device holds of that company, and nothing else', async () => {
  const { accounts } = await signedIn({ saved: null, held: null });
  const listNow = async (...ids: string[]) =>
    accounts.forgetFormerCompaniesUseCase.execute(
      ids.map((id) => ({ companyId: id, name: `Company ${id}`, slug: id, profilePhotoBlobId: null })),
    );
  const database = await localDatabase();
  const storedQuery = (id: string) => `tanstack-query-["business","${id}"]`;
  const held = async () => [
    await rowStore.collections('clients'),
    (await database.all<{ key: string }>('SELECT key FROM query_cache')).map(({ key }) => key),
  ];
  for (const id of ['a', 'b', 'ab', 'bc']) {
    await rowStore.apply(`clients:v1:${id}`, [['ana', '{}']], [], 't');
    await database.run('INSERT INTO query_cache VALUES (?, ?)', [storedQuery(id), '{}']);
  }
  const before = await held();
  expect(await listNow('a', 'b')).toEqual([]);
  expect(await held()).toEqual(before);

  expect(await listNow('a')).toMatchObject([{ name: 'Company b' }]);
  expect(await held()).toEqual([
    ['clients:v1:a', 'clients:v1:ab', 'clients:v1:bc'],
    ['a', 'ab', 'bc'].map(storedQuery),
  ]);
  expect(await listNow('a')).toEqual([]);
});

test("a switch that gets another company's tokens changes nothing", async () => {
  const { accounts, actingFor } = await signedIn({ saved: 'a', held: 'a' });
  open = async () => ({ body: answer(staffTokens('c')) });
  await expect(accounts.switchAccountUseCase.execute('b')).rejects.toThrow(
    'La sesión recibida no corresponde a esa empresa.',
  );
  expect([actingFor(), mockStored.get(SAVED)]).toEqual(['a', 'a']);
});

test('going back to the same company needs no new session', async () => {
  const { accounts } = await signedIn({ saved: 'a', held: 'a' });
  await accounts.switchAccountUseCase.execute(null);
  expect(mockStored.has(SAVED)).toBe(false);
  await accounts.switchAccountUseCase.execute('a');
  expect(sessionRequests()).toEqual([]);
});

test("the next person gets neither the former one's company session nor their choice", async () => {
  const { accounts, client, actingFor } = await signedIn({ saved: 'a', held: null });
  const session = held();
  open = async (companyId) => {
    await session.promise;
    return { body: answer(staffTokens(companyId)) };
  };
  const load = accounts.loadAccountsUseCase.execute();
  await untilAsked(2);
  const waitingSwitch = accounts.switchAccountUseCase.execute('b');
  await accounts.signOutUseCase.execute();
  await client.applyLoginResult({ ...tokens({ sub: 'eva' }), clientName: 'Eva' });
  session.release();
  await expect(load).rejects.toThrow(PersonLeftError);
  await expect(waitingSwitch).rejects.toThrow(PersonLeftError);
  expect([actingFor(), mockStored.has(SAVED)]).toEqual([undefined, false]);
});

test('signing out waits for this device only, and the next start ends what failed', async () => {
  const removal = held();
  const push = { execute: jest.fn(() => removal.promise) };
  const { accounts, client, actingFor } = await signedIn({ saved: 'a', held: 'a' }, push);
  mockStuck.add('quorvane.company-auth.session');
  await expect(accounts.signOutUseCase.execute()).rejects.toThrow('stuck');
  expect([client.getCurrentSession(), actingFor()]).toEqual([null, undefined]);
  expect([...mockStored.keys()]).toEqual(['quorvane.company-auth.session']);
  await untilAsked(1);
  removal.release();
  await untilAsked(2);
  const asked = server.requests.map(({ url }) => url);
  expect(asked.sort()).toEqual(['/api/auth/logout', '/api/staff-auth/logout']);

  mockStuck.clear();
  await accounts.signOutUseCase.finish();
  expect([...mockStored.keys()]).toEqual([]);
  await client.applyLoginResult({ ...tokens({ sub: 'eva' }), clientName: 'Eva' });
  await accounts.signOutUseCase.finish();
  expect(client.isLoggedIn()).toBe(true);
});

test('a session is read from the claims as they are written', () => {
  const read = (claims: object) => readCompanySession(tokens(claims).accessToken);
  expect(
    read({ companyId: 'a', perm: ',x,, y,', employeeId: 'ana', scope: 'full', squad: 'ana,eva', tz: 'UTC' }),
  ).toEqual({
    companyId: 'a',
    permissions: ['x', ' y'],
    employeeId: 'ana',
    fullService: true,
    squadEmployeeIds: ['ana', 'eva'],
    timeZone: 'UTC',
    disabledModules: [],
  });
  expect(read({ companyId: 'a', perm: 5, scope: 'half', tz: '' })).toMatchObject({
    permissions: [],
    fullService: false,
    timeZone: null,
  });
  expect([read({ companyId: '' }), readCompanySession('no token')]).toEqual([null, null]);
});

/** Ana, with the company chosen last and the one that she holds a session of. */
async function signedIn({ saved, held }: { saved: string | null; held: string | null }, push?: PushStep) {
  const storage = new SecureStorage();
  const client = new SecureStoreSessionRepository(storage, server.url);
  const staff = new SecureStoreStaffSessionRepository(storage, server.url);
  await client.applyLoginResult({ ...tokens({ sub: 'ana' }), clientName: 'Ana' });
  if (held) await staff.applyTokens(staffTokens(held).accessToken, 'r');
  if (saved) mockStored.set(SAVED, saved);
  const accounts = createAccountsModule(
    {
      httpClient: new HttpClient(server.url, client),
      rowStore,
      sessionRepository: client,
      staffSessionRepository: staff,
    },
    push,
  );
  const actingFor = () => readCompanySession(staff.getCurrentSession()?.accessToken ?? '')?.companyId;
  return { accounts, client, actingFor };
}

function staffTokens(companyId: string) {
  return tokens({ sub: 'staff', companyId });
}

function tokens(claims: object) {
  const payload = btoa(JSON.stringify({ exp: 4e9, ...claims }));
  return { accessToken: `.${payload}.`, refreshToken: 'r' };
}

function answer(fields: object) {
  const empty = { accessToken: null, refreshToken: null, companies: null };
  return { available: true, needsCompanySelection: false, ...empty, ...fields };
}

function companyDto(companyId: string) {
  return {
    companyId,
    companyName: `Company ${companyId}`,
    companySlug: `${companyId}-slug`,
    companyProfilePhotoBlobId: null,
  };
}

function held() {
  let release!: () => void;
  const promise = new Promise<void>((resolve) => (release = resolve));
  return { promise, release };
}

async function untilAsked(count: number) {
  while (server.requests.length < count) await new Promise((resolve) => setTimeout(resolve, 1));
}
