import { agendaScope, can, type CompanySession, ModuleCode, moduleOn, Permission } from '#/modules/accounts';
import { bookableEmployees, canCreateBookings, isNobody } from '#/modules/agenda';

export type ClientsAccess = ReturnType<typeof clientsAccess>;

/** What of the company's clients exists for the person. */
export function clientsAccess(session: CompanySession | null, companyId: string) {
  const may = (code: Permission) => can(session, companyId, code);
  const history = agendaScope(session, companyId) !== null;
  const waitlist = history && moduleOn(session, ModuleCode.Waitlist);
  return {
    tab: may(Permission.ClientsRead),
    create: may(Permission.ClientsCreate),
    edit: may(Permission.ClientsUpdate),
    packages: may(Permission.ClientPackagesRead),
    assignPackage: may(Permission.ClientPackagesCreate) && may(Permission.ClientPackagesRead),
    removePackage: may(Permission.ClientPackagesDelete),
    history,
    debts: may(Permission.LedgerBillingManage),
    book: canCreateBookings(session, companyId),
    waitlist,
    manageWaitlist: waitlist && !isNobody(bookableEmployees(session, companyId)),
  };
}
