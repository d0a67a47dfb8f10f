import {
  assignableRoles,
  copyOfRole,
  draftOfRole,
  editRole,
  permissionGroups,
  roleInput,
  splitRoles,
} from './role-rules';
import { assignableArtists, editSquad, placementOf, squadInput } from './squad-rules';
import { type Role, RoleDtoSchema, type Squad } from './team-schemas';

const role = (id: string, permissionCodes: string[] = [], changes: Partial<Role> = {}): Role => ({
  ...RoleDtoSchema.parse({
    id,
    code: null,
    name: id,
    description: null,
    isSystemRole: false,
    permissionCodes,
  }),
  ...changes,
});
const names = (items: readonly { name: string }[]) => items.map(({ name }) => name);

test('a squad is saved without its leader among the members, and names the first problem', () => {
  const draft = { name: ' Norte ', leaderId: 'e1', memberIds: ['e2', 'e1', 'e2', 'e3'] };
  expect(squadInput(draft)).toEqual({ name: 'Norte', leaderId: 'e1', memberIds: ['e2', 'e3'] });
  expect(squadInput({ ...draft, name: ` ${'n'.repeat(250)}` }).name).toHaveLength(200);
  expect(() => squadInput({ ...draft, name: ' ', leaderId: null })).toThrow('name');
  expect(() => squadInput({ ...draft, leaderId: null })).toThrow('leader');
});

test('what others have changed of a list stays when somebody puts in and takes out', () => {
  const newest = { name: 'Norte', leaderId: 'e1', memberIds: ['e2', 'e4'] };
  expect(editSquad(newest, { name: 'Sur', members: { e2: false, e3: true, e4: true } })).toEqual({
    name: 'Sur',
    leaderId: 'e1',
    memberIds: ['e4', 'e3'],
  });
});

test('an artist who left is offered only where chosen, and is found in other squads only', () => {
  const artists = ['Zoe', 'Érica', 'eva'].map((name) => ({ id: name, name, isActive: name !== 'Zoe' }));
  expect(names(assignableArtists(artists, []))).toEqual(['Érica', 'eva']);
  expect(names(assignableArtists(artists, ['Zoe']))).toEqual(['Érica', 'eva', 'Zoe']);
  const squad: Squad = {
    id: 's',
    name: 'Norte',
    leaderId: 'a',
    leaderName: 'A',
    members: [{ id: 'b', name: 'B' }],
  };
  expect(placementOf([squad], 'a', null)).toEqual({ leads: squad, memberOf: null });
  expect(placementOf([squad], 'b', null)).toEqual({ leads: null, memberOf: squad });
  expect(placementOf([squad], 'a', 's')).toEqual({ leads: null, memberOf: null });
});

test('a role is saved in order and without what is too much', () => {
  const draft = { name: 'n'.repeat(101), description: ' ', permissionCodes: ['b.read', 'a.read', 'b.read'] };
  expect(roleInput(draft)).toEqual({
    name: 'n'.repeat(100),
    description: null,
    permissionCodes: ['a.read', 'b.read'],
  });
  expect(() => roleInput({ ...draft, name: ' ' })).toThrow('name');
});

test('nobody gives away a right that they lack', () => {
  const roles = [role('R1', ['a.read']), role('R2', ['a.read', 'b.read']), role('R3')];
  expect(names(assignableRoles(roles, ['a.read'], null))).toEqual(['R1', 'R3']);
  expect(names(assignableRoles(roles, ['a.read'], 'R2'))).toEqual(['R1', 'R2', 'R3']);

  const own = role('Shown', ['a.read', 'b.read'], { baseName: 'Written', baseDescription: 'Words' });
  expect(copyOfRole(own, ['a.read'])).toEqual({
    name: '',
    description: 'Words',
    permissionCodes: ['a.read'],
  });
  // Of a role that is there already, the others stay.
  expect(editRole(draftOfRole(own), { permissions: { 'a.read': false } })).toEqual({
    name: 'Written',
    description: 'Words',
    permissionCodes: ['b.read'],
  });
});

test('the app’s roles come in their own order, a company’s by name', () => {
  const system = ['artista', null, 'admin'].map((code) =>
    role(code ?? 'other', [], { code, isSystem: true }),
  );
  const { custom, system: sorted } = splitRoles([role('zoo'), ...system, role('Ábaco')]);
  expect(names(sorted)).toEqual(['admin', 'artista', 'other']);
  expect(names(custom)).toEqual(['Ábaco', 'zoo']);
});

test('permissions are searched within their modules, which count all of theirs', () => {
  const permissions = ['squads.update', 'squads.read', 'roles.read', 'squads.delete'].map((code) => ({
    id: code,
    code,
    description: code === 'roles.read' ? 'Ver roles' : '',
  }));
  const groups = permissionGroups(permissions, ' SQUADS.réad', ['squads.update', 'roles.read']);
  expect(groups).toEqual([{ module: 'squads', items: [permissions[1]], selected: 1, total: 3 }]);
  expect(permissionGroups(permissions, '', []).map(({ module }) => module)).toEqual(['roles', 'squads']);
});
