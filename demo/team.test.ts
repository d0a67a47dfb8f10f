import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { Permission } from '#/modules/accounts';
import { createTeamModule, SquadLeaderTakenError } from '#/modules/team';

import { companyWith } from './companies';
import type { Company } from './records';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let norte: Company;
let teamOf: (personId: string) => ReturnType<typeof createTeamModule>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  norte = companyWith(NORTE, server.world);
  const address = await server.listen();
  teamOf = (sub) => {
    const { accessToken } = server.sessions.start('staff', { sub, companyId: NORTE });
    const staffHttpClient = new HttpClient(address, { getValidAccessToken: async () => accessToken });
    return createTeamModule({ staffHttpClient, rowStore: new SqliteRowStore() });
  };
});
afterEach(() => server.close());

const memberOf = (personId: string) => norte.staff.find((member) => member.personId === personId)!;
const newSquad = (leaderId: string, memberIds: string[]) => ({
  start: { name: '', leaderId: null, memberIds: [] },
  edits: { name: ' Color ', leaderId, members: Object.fromEntries(memberIds.map((id) => [id, true])) },
});

test('an artist leads one squad, belongs to one, and reaches those of the squad', async () => {
  const luis = teamOf('luis');
  expect(await luis.getLocalSquadsUseCase.execute(NORTE)).toBeNull();
  const taken = luis.saveSquadUseCase.execute(NORTE, newSquad('ines', []));
  await expect(taken).rejects.toThrow(SquadLeaderTakenError);

  await luis.saveSquadUseCase.execute(NORTE, newSquad('marta', ['camilo', 'marta']));
  expect(server.received('POST /api/admin/squads').at(-1)?.body).toEqual({
    name: 'Color',
    leaderEmployeeId: 'marta',
    memberEmployeeIds: ['camilo'],
  });
  expect(await luis.syncSquadsUseCase.execute(NORTE)).toMatchObject([
    { name: 'Color', leaderName: 'Marta', members: [{ name: 'Camilo' }] },
    { name: 'Manos', leaderId: 'ines', members: [{ id: 'valentina' }] },
  ]);
  expect([memberOf('marta').squad, memberOf('ines').squad]).toEqual([
    ['marta', 'camilo'],
    ['ines', 'valentina'],
  ]);
});

test('a role takes what was changed in it, is never brought back, and gives no more than its giver has', async () => {
  const { ClientsUpdate, RolesRead, RolesUpdate, SquadsRead, EmployeeAccessUpdate } = Permission;
  const luis = teamOf('luis');
  const role = norte.roles.find(({ code }) => code === null)!;
  const change = (code: string, isOn: boolean) => ({
    id: role.id,
    start: { name: 'Old', description: '', permissionCodes: [] },
    edits: { permissions: { [code]: isOn } },
  });
  await luis.saveRoleUseCase.execute(NORTE, change(ClientsUpdate, true));
  expect(role).toMatchObject({
    name: 'Recepción de fin de semana',
    permissionCodes: expect.arrayContaining([ClientsUpdate, Permission.BookingsRead]),
  });

  memberOf('marta').rights = [RolesRead, RolesUpdate, SquadsRead, EmployeeAccessUpdate];
  const marta = teamOf('marta');
  await marta.saveRoleUseCase.execute(NORTE, change(SquadsRead, true));
  for (const code of [Permission.CompanyManage, ClientsUpdate]) {
    const refused = marta.saveRoleUseCase.execute(NORTE, change(code, code !== ClientsUpdate));
    await expect(refused).rejects.toMatchObject({ status: 403 });
  }
  const access = { email: 'ines@example.com', phone: null, isActive: true };
  const promote = (team: typeof luis, roleId: string) =>
    team.setArtistRoleUseCase.execute(NORTE, 'ines', { ...access, roleId });
  await expect(promote(marta, 'admin')).rejects.toMatchObject({ status: 403 });
  Object.assign(memberOf('luis'), { employeeId: 'camilo' });
  const demoted = luis.setArtistRoleUseCase.execute(NORTE, 'camilo', { ...access, roleId: 'artista' });
  await expect(demoted).rejects.toMatchObject({ status: 403 });
  await promote(luis, role.id);
  expect(memberOf('ines').rights).toEqual(role.permissionCodes);
  // Without the right to read what there is to allow, the roles are read all the same.
  expect(await marta.syncRolesUseCase.execute(NORTE)).toMatchObject({
    roles: { length: 5 },
    permissions: [],
  });

  await luis.deleteRoleUseCase.execute(NORTE, role.id);
  const lateSave = luis.saveRoleUseCase.execute(NORTE, change(ClientsUpdate, true));
  await expect(lateSave).rejects.toMatchObject({ status: 404 });
  expect(norte.roles.every(({ isSystemRole }) => isSystemRole)).toBe(true);
});
