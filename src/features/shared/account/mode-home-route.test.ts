import { type CompanySession, Permission } from '#/modules/accounts';

import { modeHomeRoute } from './mode-home-route';

const session: CompanySession = {
  companyId: 'c1',
  permissions: [Permission.BookingsRead],
  employeeId: null,
  fullService: true,
  squadEmployeeIds: [],
  timeZone: null,
  disabledModules: [],
};

test.each([
  ['the personal account', { kind: 'personal' }, session, '/'],
  ['a company with the agenda', { kind: 'company', companyId: 'c1' }, session, '/hoy'],
  [
    'a company with a showcase alone',
    { kind: 'company', companyId: 'c1' },
    { ...session, permissions: [Permission.CompanyManage] },
    '/vitrina',
  ],
  ["another company's rights", { kind: 'company', companyId: 'c2' }, session, '/mi-negocio'],
] as const)('the home of %s', (_, active, companySession, home) => {
  expect(modeHomeRoute(active, companySession)).toBe(home);
});
