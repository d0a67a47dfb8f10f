import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { AgendaOwner } from '#/modules/agenda';
import { loopbackServer } from '#/testing/loopback-server';

import { createClientsModule } from './create-clients-module';
import type { PackageTemplate } from './records/package-schemas';
import type { StaffWaitlistInput } from './records/waitlist-schemas';

const server = loopbackServer();
const ledger = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const clientOf = ({ url }: typeof server) => new HttpClient(url, { getValidAccessToken: async () => token });
const inSalon = () =>
  createClientsModule({
    staffHttpClient: clientOf(server),
    ledgerHttpClient: clientOf(ledger),
    rowStore: new SqliteRowStore(),
  });
type Clients = ReturnType<typeof inSalon>;

const page = (changed: object[], others: object = {}) => ({
  changed,
  removedIds: [],
  syncedAt: 't1',
  nextCursor: null,
  ...others,
});
const ana = {
  id: 'row',
  clientId: 'ana',
  name: 'Ana',
  phone: null,
  language: null,
  firstSeenAt: 't',
  isBlocked: false,
  blockReason: null,
};
const terms = {
  id: 'ten',
  name: 'Ten',
  maxServices: null,
  discountType: 0,
  value: -15,
  isInclude: true,
  status: 0,
  serviceIds: [],
};
const template: PackageTemplate = {
  id: 'ten',
  name: 'Ten',
  durationDays: 30,
  maxServices: null,
  discountType: 'percentage',
  value: 15,
  isInclude: true,
  active: true,
  serviceIds: [],
  textChangedAt: '',
  translations: {},
};
const wait: StaffWaitlistInput = {
  clientId: 'ana',
  serviceId: 'cut',
  employeeId: null,
  fromDate: '2026-03-02',
  fromTime: '10:00',
  toDate: '2026-03-02',
  toTime: '12:00',
};
const NOW = '2026-03-01T10:00';

beforeEach(() => new SqliteRowStore().clearOthers('', ''));

test('clients come page by page, later only what has changed', async () => {
  const clients = inSalon();
  server.answer = ({ url }) => ({
    body: url.includes('cursor') ? page([ana]) : page([{ ...ana, id: 'eva’s' }], { nextCursor: 'c' }),
  });
  expect(await clients.syncClientsUseCase.execute('salon')).toHaveLength(2);
  server.answer = () => ({ body: page([], { removedIds: ['row'] }) });
  await clients.syncClientsUseCase.execute('salon');
  expect(server.requests.map(({ url }) => url)).toEqual(
    ['', '?cursor=c', '?since=t1'].map((query) => `/api/admin/clients${query}`),
  );
  expect(await inSalon().getLocalClientsUseCase.execute('salon')).toMatchObject([{ id: 'eva’s' }]);
  expect(await clients.getLocalClientsUseCase.execute('spa')).toEqual([]);
});

test('packages come in pages too; what a client owes comes from the ledger and goes with its visit', async () => {
  const clients = inSalon();
  const held = { clientId: 'ana', packageTemplateId: 'ten', startAt: '', endAt: '', usedCount: 0 };
  server.answer = ({ url }) => ({
    body: page([{ ...terms, ...held, id: url }], { nextCursor: url.includes('cursor') ? null : 'c' }),
  });
  expect(await clients.syncClientPackagesUseCase.execute('salon')).toHaveLength(2);

  const charge = {
    bookingGroupId: 'visit',
    transactionId: 't',
    clientId: null,
    serviceDate: '2026-01-01',
    totalCharged: 30,
    totalPaid: 10,
    remainingBalance: 20,
  };
  ledger.answer = () => ({ body: page([charge]) });
  expect(await clients.syncPendingChargesUseCase.execute('salon')).toMatchObject([{ remaining: 20 }]);
  expect(ledger.requests[0]?.url).toBe('/api/transactions/booking-groups/pending/sync');
  ledger.answer = () => ({ body: page([], { removedIds: ['visit'] }) });
  expect(await clients.syncPendingChargesUseCase.execute('salon')).toEqual([]);
});

test('a template that can’t be read holds back no other; a forbidden list is no empty one', async () => {
  const { getLocalPackageTemplatesUseCase: local, syncPackageTemplatesUseCase: sync } = inSalon();
  const answer = (part: object) =>
    (server.answer = () => ({ body: { parts: { packageTemplates: { changed: true, ...part } } } }));
  expect(await local.execute('salon')).toBeNull();
  answer({ hash: 'h1', data: [{ ...terms, durationType: 3 }] });
  const { value: _, ...read } = template;
  expect(await sync.execute('salon')).toMatchObject([read]);
  answer({
    hash: 'h2',
    data: [
      { ...terms, id: 'odd', durationType: 9 },
      { ...terms, durationType: 3 },
    ],
  });
  expect(await sync.execute('salon')).toMatchObject([read]);
  expect(await local.execute('salon')).toMatchObject([read]);
  answer({ hash: null, forbidden: true });
  await expect(sync.execute('salon')).rejects.toMatchObject({ status: 403 });
  expect(JSON.parse(server.requests.at(-1)!.body)).toEqual({
    lists: ['packageTemplates'],
    knownHashes: { packageTemplates: 'h2' },
  });
});

test('each owner has a waiting list of their own', async () => {
  const { getLocalStaffWaitlistUseCase: local, ...clients } = inSalon();
  const squad = (members: string): AgendaOwner => ({ companyId: 'salon', scope: 'squad', members });
  const entry = {
    ...wait,
    id: 'w',
    clientName: 'Ana',
    serviceName: 'Cut',
    employeeName: null,
    status: 0,
    offeredDate: null,
    offeredStartTime: null,
    offeredEmployeeName: null,
    createdAt: '',
    updatedAt: '',
    offers: [],
  };
  server.answer = () => ({ body: page([entry]) });
  await clients.syncStaffWaitlistUseCase.execute(squad('a'));
  expect(await local.execute(squad('a'))).toMatchObject([{ ...wait, state: 'waiting' }]);
  expect(await local.execute(squad('b'))).toEqual([]);
  expect(await clients.getStaffWaitlistSyncedAtUseCase.execute(squad('b'))).toBeNull();
});

test.each<[string, unknown, (clients: Clients) => Promise<unknown>]>([
  [
    'PUT /api/admin/clients/a%2Fb',
    { name: null, language: 'en' },
    (c) => c.updateClientUseCase.execute('salon', { ...ana, clientId: 'a/b', language: 'en' }, { name: ' ' }),
  ],
  [
    'POST /api/admin/clients/walk-in',
    { name: 'Ana M', phone: '573001112233', language: null },
    (c) =>
      c.addClientUseCase.execute('salon', { name: ' Ana  M', phone: '+57 300-111 2233', language: null }),
  ],
  [
    'POST /api/admin/clients/walk-in',
    { name: 'Ana', phone: null, language: 'es' },
    (c) => c.addClientUseCase.execute('salon', { name: 'Ana', phone: ' ', language: 'es' }),
  ],
  [
    'PUT /api/admin/clients/ana/block',
    { reason: null },
    (c) => c.setClientBlockUseCase.execute('salon', 'ana', true, ' '),
  ],
  [
    'DELETE /api/admin/clients/ana/block',
    undefined,
    (c) => c.setClientBlockUseCase.execute('salon', 'ana', false, 'a'.repeat(600)),
  ],
  [
    'POST /api/admin/clients/ana/packages',
    { packageTemplateId: 'ten', startAt: null, endAt: null },
    (c) => c.assignClientPackageUseCase.execute('salon', 'ana', template, '2026-03-01', null),
  ],
  [
    'DELETE /api/admin/clients/ana/packages/p',
    undefined,
    (c) => c.removeClientPackageUseCase.execute('salon', 'ana', 'p'),
  ],
  [
    'PUT /api/admin/package-templates/ten/translations/en',
    { name: 'Ten' },
    (c) => c.savePackageTemplateTranslationUseCase.execute('salon', 'ten', 'en', { name: ' Ten ' }),
  ],
  [
    'POST /api/admin/waitlist',
    { ...wait, toTime: '23:59' },
    (c) => c.addToStaffWaitlistUseCase.execute('salon', { ...wait, toTime: '24:00' }, NOW),
  ],
  [
    'POST /api/admin/waitlist/w/cancel',
    undefined,
    (c) => c.removeFromStaffWaitlistUseCase.execute('salon', 'w'),
  ],
])('%s gets %j', async (request, body, call) => {
  server.answer = ({ method }) => ({ body: method === 'GET' ? page([]) : { id: 'new', parts: {} } });
  const result = await call(inSalon());
  expect(result).toBe(request.endsWith('walk-in') ? 'new' : undefined);
  const { method, url, body: sent } = server.requests.at(-1)!;
  expect([`${method} ${url}`, sent ? JSON.parse(sent) : undefined]).toEqual([request, body]);
});

test('a template is written under its id, or as a new one', async () => {
  const { savePackageTemplateUseCase: save } = inSalon();
  server.answer = () => ({ body: { parts: {} } });
  await save.execute('salon', { template: null, changes: { name: 'Ten', value: 15 } });
  await save.execute('salon', { template, changes: {} });
  const { id: _, ...body } = { ...terms, durationType: 3 };
  const writes = server.requests.filter(({ url }) => !url.endsWith('/sync'));
  expect(writes.map(({ method, url, body: sent }) => [method, url, JSON.parse(sent)])).toEqual([
    ['POST', '/api/admin/package-templates', body],
    ['PUT', '/api/admin/package-templates/ten', body],
  ]);
});

test.each<[object, (clients: Clients) => Promise<unknown>]>([
  [{ field: 'name' }, (c) => c.addClientUseCase.execute('salon', { name: ' ', phone: null, language: null })],
  [{ field: 'reason' }, (c) => c.setClientBlockUseCase.execute('salon', 'ana', true, 'a'.repeat(501))],
  [
    { field: 'value' },
    (c) => c.savePackageTemplateUseCase.execute('salon', { template, changes: { value: 0 } }),
  ],
  [{ reason: 'template' }, (c) => c.assignClientPackageUseCase.execute('salon', 'ana', null, null, null)],
  [{ field: 'past' }, (c) => c.addToStaffWaitlistUseCase.execute('salon', wait, '2026-03-02T10:00')],
])('nothing is sent of what fails with %j', async (expected, call) => {
  await expect(call(inSalon())).rejects.toMatchObject(expected);
  expect(server.requests).toEqual([]);
});

const block = (c: Clients) => c.setClientBlockUseCase.execute('salon', 'ana', true, null);
const unblock = (c: Clients) => c.setClientBlockUseCase.execute('salon', 'ana', false, null);
const add = (c: Clients) => c.addToStaffWaitlistUseCase.execute('salon', wait, NOW);
const offer = (c: Clients) =>
  c.offerWaitlistSlotUseCase.execute('salon', 'w', {
    employeeId: 'luz',
    date: '2026-03-02',
    startTime: '10:00',
  });

test.each<[string, object, (clients: Clients) => Promise<unknown>]>([
  ['CLIENT_WITHOUT_PHONE', { name: 'ClientWithoutPhoneError' }, block],
  ['CLIENT_WITHOUT_PHONE', { name: 'ClientWithoutPhoneError' }, unblock],
  ['OTHER', { name: 'HttpError' }, block],
  ['RANGE_NOT_FUTURE', { name: 'InvalidWaitlistError', field: 'past' }, add],
  ['EMPLOYEE_SERVICE_MISMATCH', { name: 'InvalidWaitlistError', field: 'artist' }, add],
  ['WAITLIST_NOT_WAITING', { name: 'WaitlistOfferRejectedError', reason: 'not-waiting' }, offer],
  ['CLIENT_UNREACHABLE', { reason: 'unreachable' }, offer],
  ['NO_BUSINESS_HOURS', { reason: 'no-hours' }, offer],
  ['SLOT_TAKEN', { reason: 'slot-taken' }, offer],
  ['OFFER_OPEN', { reason: 'offer-open' }, offer],
  ['RANGE_NOT_FUTURE', { name: 'HttpError' }, offer],
])('the refusal %s fails as %j', async (code, expected, call) => {
  server.answer = () => ({ status: 409, body: { error: { code } } });
  await expect(call(inSalon())).rejects.toMatchObject(expected);
});
