import { ModuleCode, Permission } from '#/modules/accounts';

import { clientsAccess } from './clients-access';

const { ClientsRead, ClientPackagesRead, ClientPackagesCreate, BookingsRead } = Permission;
const { BookingsCreate, BookingsCreateSquad } = Permission;

test.each<[Permission[], object, string[]]>([
  [[ClientsRead, ClientPackagesCreate], {}, ['tab']],
  [[ClientPackagesRead, ClientPackagesCreate], {}, ['packages', 'assignPackage']],
  [[ClientPackagesRead, ClientPackagesCreate], { disabledModules: [ModuleCode.Packages] }, []],
  [[ClientsRead, BookingsRead], { fullService: false }, []],
  [[BookingsRead, BookingsCreateSquad], {}, ['history', 'waitlist']],
  [[BookingsRead, BookingsCreate], {}, ['history', 'waitlist', 'manageWaitlist']],
  [[BookingsRead, BookingsCreate], { disabledModules: [ModuleCode.Waitlist] }, ['history']],
])('%j with %j opens %j', (permissions, details, opened) => {
  const session = {
    companyId: 'salon',
    permissions,
    employeeId: null,
    squadEmployeeIds: [],
    fullService: true,
    timeZone: null,
    disabledModules: [],
    ...details,
  };
  const access = Object.entries(clientsAccess(session, 'salon'));
  expect(access.filter(([, isOpen]) => isOpen).map(([flag]) => flag)).toEqual(opened);
});
