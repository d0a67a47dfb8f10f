import { businessModules, canOpenBusinessScreen, companyHomeRoute } from './business-modules';
import { canOpenCashScreen, cashAccess, type CashAccessFlags } from './cash-access';
import {
  actingSession,
  agendaScope,
  can,
  canPublishIn,
  moduleOn,
  postActions,
  publishesAsArtist,
} from './permission-model';
import { type CompanySession, ModuleCode, Permission, PERSONAL_ACCOUNT } from './types';

function sessionWith(permissions: Permission[], details: Partial<CompanySession> = {}): CompanySession {
  return {
    companyId: 'salon',
    permissions,
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: null,
    disabledModules: [],
    ...details,
  };
}

const EVERYTHING = Object.values(Permission);

function namesOf(flags: Record<string, boolean>): string[] {
  return Object.keys(flags).filter((name) => flags[name]);
}

test('a code counts for its company, with the service and the module that it needs', () => {
  const basic = sessionWith(EVERYTHING, { fullService: false });
  expect(EVERYTHING.filter((code) => can(basic, 'salon', code))).toEqual(EVERYTHING.slice(0, 16));

  const all = sessionWith(EVERYTHING);
  expect(EVERYTHING.every((code) => can(all, 'salon', code))).toBe(true);
  expect(EVERYTHING.some((code) => can(all, 'other', code) || can(null, 'salon', code))).toBe(false);
  expect(can(sessionWith([Permission.BookingsRead]), 'salon', Permission.BookingsReadOwn)).toBe(false);

  const refusedWithout = (module: ModuleCode) =>
    EVERYTHING.filter((code) => !can(sessionWith(EVERYTHING, { disabledModules: [module] }), 'salon', code));
  expect(refusedWithout(ModuleCode.Roles)).toEqual([
    'roles.read',
    'roles.create',
    'roles.update',
    'roles.delete',
    'permissions.read',
  ]);
  expect(refusedWithout(ModuleCode.Packages)).toHaveLength(6);
  expect(refusedWithout(ModuleCode.Payments)).toEqual([]);
  expect(moduleOn(sessionWith([], { disabledModules: ['payments'] }), ModuleCode.Payments)).toBe(false);
});

test('a session acts only while its company is the active account', () => {
  const session = sessionWith([]);
  expect(actingSession({ kind: 'company', companyId: 'salon' }, session)).toBe(session);
  expect(actingSession({ kind: 'company', companyId: 'other' }, session)).toBeNull();
  expect(actingSession(PERSONAL_ACCOUNT, session)).toBeNull();
});

test.each([
  [[Permission.BookingsReadOwn, Permission.BookingsRead], true, 'company'],
  [[Permission.BookingsReadOwn, Permission.BookingsReadSquad], true, 'squad'],
  [[Permission.BookingsReadOwn], true, 'own'],
  [[Permission.BookingsRead], false, null],
  [[], true, null],
])('with %j and the full service %s, the agenda shows: %s', (permissions, fullService, scope) => {
  expect(agendaScope(sessionWith(permissions, { fullService }), 'salon')).toBe(scope);
});

test('posts: what one may do with whose', () => {
  const artist = sessionWith(
    [Permission.PostsCreateOwn, Permission.PostsUpdateOwn, Permission.PostsDeleteOwn],
    { employeeId: 'ana' },
  );
  const editor = sessionWith([Permission.PostsCreate, Permission.PostsCreateOwn, Permission.PostsUpdate]);
  const actions = (session: CompanySession | null, author: string | null, hidden = false) =>
    namesOf(postActions(session, 'salon', { author: author === null ? null : { id: author }, hidden }));

  expect(actions(artist, 'ana')).toEqual(['edit', 'delete']);
  expect(actions(artist, 'eva')).toEqual([]);
  expect(actions(artist, null)).toEqual([]);
  expect(actions({ ...artist, disabledModules: ['posts'] }, 'ana')).toEqual([]);
  expect(actions(editor, 'ana')).toEqual(['edit', 'hide']);
  expect(actions(editor, 'ana', true)).toEqual(['edit', 'show']);
  expect(actions(editor, null)).toEqual(['edit']);
  expect(actions(null, 'ana')).toEqual([]);

  expect([canPublishIn(artist, 'salon'), publishesAsArtist(artist, 'salon')]).toEqual([true, true]);
  expect([canPublishIn(editor, 'salon'), publishesAsArtist(editor, 'salon')]).toEqual([true, false]);
});

test.each<[string, CompanySession | null, string[], string]>([
  ['no session', null, [], '/mi-negocio'],
  ["another company's", sessionWith(EVERYTHING, { companyId: 'other' }), [], '/mi-negocio'],
  [
    'no full service',
    sessionWith([Permission.BookingsRead, Permission.ServicesRead, Permission.CompanyManage], {
      fullService: false,
    }),
    ['services', 'companySettings', 'settings'],
    '/vitrina',
  ],
  [
    'an artist',
    sessionWith([Permission.BookingsReadOwn, Permission.PostsCreateOwn]),
    ['agenda', 'posts', 'myAlerts'],
    '/hoy',
  ],
  [
    'a schedule to read, without an agenda',
    sessionWith([Permission.HolidaysRead, Permission.WeeklyClosuresRead, Permission.BusinessHoursRead]),
    ['myAlerts'],
    '/mi-negocio',
  ],
  [
    'the roles turned off',
    sessionWith([Permission.RolesRead, Permission.PermissionsRead, Permission.EmployeeAccessUpdate], {
      disabledModules: ['roles'],
    }),
    ['myAlerts'],
    '/mi-negocio',
  ],
  [
    'half of the packages and squads',
    sessionWith([Permission.PackageTemplatesRead, Permission.SquadsRead]),
    ['myAlerts'],
    '/mi-negocio',
  ],
])('the business side with %s', (_case, session, flags, home) => {
  const modules = businessModules(session, 'salon');
  expect(namesOf(modules)).toEqual(flags);
  expect(companyHomeRoute(modules)).toBe(home);
});

test('business screens open by their rights, and unknown ones never', () => {
  const all = businessModules(sessionWith(EVERYTHING), 'salon');
  expect(Object.values(all)).not.toContain(false);
  expect(
    ['service-form', 'work-override', 'my-alerts'].every((name) => canOpenBusinessScreen(name, all)),
  ).toBe(true);
  expect(['caja', 'constructor', ''].some((name) => canOpenBusinessScreen(name, all))).toBe(false);

  const none = businessModules(null, '');
  expect(['mi-negocio', 'vitrina', 'my-alerts'].filter((name) => canOpenBusinessScreen(name, none))).toEqual([
    'mi-negocio',
  ]);
  const editor = businessModules(sessionWith([Permission.ServicesUpdate]), 'salon');
  expect(canOpenBusinessScreen('service-form', editor)).toBe(true);
  expect(canOpenBusinessScreen('my-services', editor)).toBe(false);
});

const { LedgerTransactionsRead, LedgerTransactionsCreate, LedgerBillingManage } = Permission;

test.each<[string, CompanySession | null, (keyof CashAccessFlags)[]]>([
  ['no session', null, []],
  ["another company's", sessionWith(EVERYTHING, { companyId: 'other', employeeId: 'ana' }), []],
  ['no full service', sessionWith(EVERYTHING, { fullService: false, employeeId: 'ana' }), []],
  ['the right to write, not to read', sessionWith([LedgerTransactionsCreate]), []],
  ['billing and only the own agenda', sessionWith([LedgerBillingManage, Permission.BookingsReadOwn]), []],
  [
    'billing and the whole agenda',
    sessionWith([LedgerBillingManage, Permission.BookingsRead]),
    ['tab', 'billing'],
  ],
  [
    'the book, without payments',
    sessionWith([LedgerTransactionsRead, LedgerTransactionsCreate], { disabledModules: ['payments'] }),
    ['tab', 'readBook', 'writeBook', 'readExpenses', 'writeExpenses'],
  ],
  ['an employee', sessionWith([], { employeeId: 'ana' }), ['tab', 'mine']],
  ['the right to open the register', sessionWith([Permission.LedgerCashRegisterOpen]), ['gate']],
])('the cash side with %s', (_case, session, flags) => {
  expect(namesOf(cashAccess(session, 'salon'))).toEqual(flags);
});

test('cash screens open by their rights, and unknown ones never', () => {
  const employee = cashAccess(sessionWith([], { employeeId: 'ana' }), 'salon');
  const names = ['caja', 'cobros', 'artistas', 'gasto', 'movimientos', 'mis-ganancias', 'constructor'];
  expect(names.filter((name) => canOpenCashScreen(name, employee))).toEqual(['caja', 'mis-ganancias']);
});
