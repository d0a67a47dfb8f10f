import { businessModules, can, cashAccess, type CompanySession, Permission } from '#/modules/accounts';

import { type CompanyTab, hiddenTabs, redirectFrom } from './company-tabs';

const AGENDA = Permission.BookingsRead;
const CLIENTS = Permission.ClientsRead;
const SERVICES = Permission.ServicesRead;
const BOOK = Permission.LedgerTransactionsRead;
const BILLING = Permission.LedgerBillingManage;

function rightsOf(permissions: string[]) {
  const session: CompanySession = {
    companyId: 'c1',
    permissions,
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: null,
    disabledModules: [],
  };
  return {
    modules: businessModules(session, 'c1'),
    cash: cashAccess(session, 'c1'),
    readsClients: can(session, 'c1', CLIENTS),
  };
}

test.each<[CompanyTab, string, string[], string | null]>([
  ['(caja)', 'cobros', [AGENDA, BILLING], null],
  ['(caja)', 'cobros', [AGENDA, BOOK], '/caja'],
  ['(caja)', 'cobros', [AGENDA], '/hoy'],
  ['(caja)', 'cobros', [SERVICES], '/vitrina'],
  ['(clientes)', 'cliente', [CLIENTS], null],
  ['(clientes)', 'cobro', [CLIENTS], '/clientes'],
  ['(clientes)', 'agenda-new', [CLIENTS], '/clientes'],
  ['(clientes)', 'agenda-new', [AGENDA, CLIENTS], null],
  ['(clientes)', 'cobro', [AGENDA], '/hoy'],
  ['(hoy)', 'agenda-day', [AGENDA], null],
  ['(hoy)', 'agenda-day', [SERVICES], '/vitrina'],
  ['(hoy)', 'agenda-day', [], '/mi-negocio'],
  ['(hoy)', 'cobro', [AGENDA, CLIENTS], '/hoy'],
  ['(hoy)', 'cliente', [AGENDA], '/hoy'],
  ['(hoy)', 'cliente', [AGENDA, CLIENTS], null],
  ['(vitrina)', 'bonos', [AGENDA, SERVICES], '/hoy'],
  ['(vitrina)', 'bonos', [SERVICES], '/vitrina'],
  ['(negocio)', 'company-settings', [SERVICES], '/mi-negocio'],
  ['(negocio)', 'mi-negocio', [], null],
  ['(negocio)', 'agenda-booking', [AGENDA], null],
  ['(negocio)', 'cliente', [AGENDA], '/mi-negocio'],
])('%s: %s with %j leads to %s', (tab, screen, permissions, target) => {
  expect(redirectFrom(tab, screen, rightsOf(permissions))).toBe(target);
});

test('the bar shows the tabs whose first screen may open', () => {
  expect(hiddenTabs(rightsOf([AGENDA, CLIENTS, SERVICES, BOOK]))).toEqual([]);
  expect(hiddenTabs(rightsOf([]))).toEqual(['(clientes)', '(vitrina)', '(hoy)', '(caja)']);
});
