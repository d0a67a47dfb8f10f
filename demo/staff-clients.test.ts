import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { AgendaOwner } from '#/modules/agenda';
import { createClientsModule, type StaffWaitlistInput } from '#/modules/clients';
import { shiftDate } from '#/ui/format/calendar';

import { book } from './agenda';
import { companyWith } from './companies';
import { inDays, openDay } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let address: string;
let luis: ReturnType<typeof clientsFileOf>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
  luis = clientsFileOf('luis');
});
afterEach(() => server.close());

/** The clients on the device of somebody who works at Estudio Norte. */
function clientsFileOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  const client = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  return createClientsModule({
    staffHttpClient: client,
    ledgerHttpClient: client,
    rowStore: new SqliteRowStore(),
  });
}

test('a client is added, changed and blocked, and only that comes with the next sync', async () => {
  const clients = await luis.syncClientsUseCase.execute(NORTE);
  expect(clients.filter(({ isBlocked }) => isBlocked)).toHaveLength(1);
  const opened = clients.find((client) => client.clientId === 'ana')!;
  expect(opened).toMatchObject({ name: 'Ana Torres' });
  const zoe = { name: 'Zoe', phone: null, language: 'en' };
  const clientId = await luis.addClientUseCase.execute(NORTE, zoe);
  await luis.updateClientUseCase.execute(NORTE, opened, { name: 'Anita', language: 'pt' });
  await luis.setClientBlockUseCase.execute(NORTE, 'ana', true, 'Late');
  const after = await luis.syncClientsUseCase.execute(NORTE);
  expect(after).toHaveLength(clients.length + 1);
  expect(after).toContainEqual(expect.objectContaining({ ...zoe, clientId, isBlocked: false }));
  expect(after.find((client) => client.clientId === 'ana')).toMatchObject({
    name: 'Anita',
    phone: '573004445566',
    language: 'pt',
    isBlocked: true,
    blockReason: 'Late',
  });
  expect(server.world.journal.page(server.world.companies[1]!, 'clients', { pageSize: 99 }).changed).toEqual(
    expect.not.arrayContaining([expect.objectContaining({ name: 'Anita' })]),
  );

  await expect(luis.setClientBlockUseCase.execute(NORTE, clientId, true, null)).rejects.toMatchObject({
    name: 'ClientWithoutPhoneError',
  });
  await luis.setClientBlockUseCase.execute(NORTE, 'ana', false, null);
  const [ana] = (await luis.syncClientsUseCase.execute(NORTE)).filter((client) => client.clientId === 'ana');
  expect(ana).toMatchObject({ name: 'Anita', isBlocked: false, blockReason: null });
  await expect(clientsFileOf('marta').syncClientsUseCase.execute(NORTE)).rejects.toMatchObject({
    status: 403,
  });
});

test('thousands of clients come page by page', async () => {
  const { walkIns } = server.world;
  for (let nth = 0; nth < 1100; nth++) walkIns.push({ ...walkIns[0]!, id: `client-${nth}` });
  await expect(luis.syncClientsUseCase.execute(NORTE)).resolves.toHaveLength(
    server.world.journal.page(server.world.companies[0]!, 'clients', { pageSize: 9999 }).changed.length,
  );
});

test('a package is given for the days that its template says, and taken away', async () => {
  const packages = await luis.syncClientPackagesUseCase.execute(NORTE);
  const templates = await luis.syncPackageTemplatesUseCase.execute(NORTE);
  const [own, month, old] = templates;
  const { assignClientPackageUseCase: assign, syncClientPackagesUseCase: sync } = luis;
  await assign.execute(NORTE, 'ana', own!, inDays(1), inDays(9));
  await assign.execute(NORTE, 'ana', month!, null, null);
  await expect(assign.execute(NORTE, 'ana', { ...old!, active: true }, null, null)).rejects.toMatchObject({
    status: 404,
  });
  const known = new Set(packages.map(({ id }) => id));
  const added = (await sync.execute(NORTE)).filter(({ id }) => !known.has(id));
  const periods = added.map(({ templateId, startAt, endAt }) => [templateId, startAt, endAt]);
  expect(periods.sort()).toEqual([
    [own!.id, inDays(1), inDays(9)],
    [month!.id, inDays(0), shiftDate(inDays(0), 29)],
  ]);
  // Somebody else may have removed one meanwhile.
  for (const { id } of [...added, added[0]!]) {
    await luis.removeClientPackageUseCase.execute(NORTE, 'ana', id);
  }
  expect(await sync.execute(NORTE)).toHaveLength(packages.length);
});

test('a template is created, changed, translated and deleted', async () => {
  const read = () => luis.syncPackageTemplatesUseCase.execute(NORTE);
  const [first, ...others] = await read();
  const { savePackageTemplateUseCase: save } = luis;
  await save.execute(NORTE, { template: null, changes: { name: 'New', value: 5 } });
  await save.execute(NORTE, { template: first!, changes: { active: false } });
  // What others have changed since the form was opened stays.
  await save.execute(NORTE, { template: first!, changes: { value: 30 } });
  await luis.savePackageTemplateTranslationUseCase.execute(NORTE, first!.id, 'en', { name: 'Five cuts' });
  await luis.deletePackageTemplateUseCase.execute(NORTE, others[0]!.id);
  expect(await read()).toMatchObject([
    { id: first!.id, value: -30, active: false, translations: { en: { name: 'Five cuts' } } },
    others[1]!,
    { name: 'New', value: -5 },
  ]);
});

test('who waits is offered a time that is free, one at a time, and answers it', async () => {
  const owner: AgendaOwner = { companyId: NORTE, scope: 'company' };
  const norte = companyWith(NORTE, server.world);
  const date = openDay(norte, 6);
  const wait = (clientId: string, changes: Partial<StaffWaitlistInput> = {}) =>
    luis.addToStaffWaitlistUseCase.execute(
      NORTE,
      {
        clientId,
        serviceId: 'corte',
        employeeId: null,
        fromDate: date,
        fromTime: '09:00',
        toDate: shiftDate(date, 2),
        toTime: '24:00',
        ...changes,
      },
      `${inDays(0)}T00:00`,
    );
  const entries = async () => (await luis.syncStaffWaitlistUseCase.execute(owner)).filter(isAdded);
  const known = new Set((await luis.syncStaffWaitlistUseCase.execute(owner)).map(({ id }) => id));
  const isAdded = ({ id }: { id: string }) => !known.has(id);
  await expect(wait('ana', { employeeId: 'valentina' })).rejects.toMatchObject({ field: 'artist' });
  await wait('ana');
  await wait(`${NORTE}-2`);
  const [anas, other] = (await entries()).sort((a, b) => (a.createdAt < b.createdAt ? -1 : 1));
  expect(anas).toMatchObject({ clientName: 'Ana Torres', state: 'waiting', toTime: '23:59' });

  const offer = (entryId: string, startTime: string) =>
    luis.offerWaitlistSlotUseCase.execute(NORTE, entryId, { employeeId: 'marta', date, startTime });
  const taken = { serviceId: 'corte', employeeId: 'marta', startTime: '12:00' };
  book(server.world, norte, 'pablo', date, [taken]);
  await expect(offer(anas!.id, '12:15')).rejects.toMatchObject({ reason: 'slot-taken' });
  await expect(offer(anas!.id, '05:00')).rejects.toMatchObject({ reason: 'no-hours' });
  await expect(offer(other!.id, '10:00')).rejects.toMatchObject({ reason: 'unreachable' });
  await offer(anas!.id, '10:00');
  await expect(offer(anas!.id, '15:00')).rejects.toMatchObject({ reason: 'not-waiting' });
  expect((await entries()).find(({ id }) => id === anas!.id)).toMatchObject({
    state: 'offered',
    offeredDate: date,
    offeredStartTime: '10:00',
    offeredEmployeeName: 'Marta',
  });

  const ana = server.sessions.start('client', { sub: 'ana' }).accessToken;
  const client = new HttpClient(address, { getValidAccessToken: async () => ana });
  // That is for those who choose a time themselves.
  norte.toleranceHours = 9999;
  await client.post(`/api/clients/me/waitlist/${anas!.id}/take`);
  await luis.removeFromStaffWaitlistUseCase.execute(NORTE, other!.id);
  await luis.removeFromStaffWaitlistUseCase.execute(NORTE, other!.id);
  const ended = (await entries()).map(({ id, state, offers }) => [
    id,
    state,
    ...offers.map((o) => o.outcome),
  ]);
  expect(new Map(ended.map(([id, ...end]) => [id, end]))).toEqual(
    new Map([
      [anas!.id, ['took', 'took']],
      [other!.id, ['removed']],
    ]),
  );
});

test('what is owed belongs to visits of the clients', async () => {
  const charges = await luis.syncPendingChargesUseCase.execute(NORTE);
  const clients = await luis.syncClientsUseCase.execute(NORTE);
  const ids = new Set(clients.map(({ clientId }) => clientId));
  expect(charges.length).toBeGreaterThan(1);
  expect(charges.every(({ clientId, remaining }) => remaining > 0 && ids.has(clientId ?? ''))).toBe(true);
});
