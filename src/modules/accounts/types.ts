/** The server's codes for what a person may do. None includes another, not even `Read` its `ReadOwn`. */
export enum Permission {
  PostsCreate = 'posts.create',
  PostsRead = 'posts.read',
  PostsUpdate = 'posts.update',
  PostsDelete = 'posts.delete',
  PostsCreateOwn = 'posts.create.own',
  PostsUpdateOwn = 'posts.update.own',
  PostsDeleteOwn = 'posts.delete.own',
  CompanyManage = 'company.settings.manage',
  ServicesRead = 'services.read',
  ServicesCreate = 'services.create',
  ServicesUpdate = 'services.update',
  CategoriesRead = 'categories.read',
  CategoriesUpdate = 'categories.update',
  EmployeesRead = 'employees.read',
  EmployeesCreate = 'employees.create',
  EmployeesUpdate = 'employees.update',
  BookingsRead = 'bookings.read',
  BookingsReadSquad = 'bookings.read.squad',
  BookingsReadOwn = 'bookings.read.own',
  HolidaysRead = 'holidays.read',
  WeeklyClosuresRead = 'weekly-closures.read',
  BusinessHoursRead = 'business-hours.read',
  BusinessHoursUpdate = 'business-hours.update',
  BookingsUpdate = 'bookings.update',
  BookingsUpdateSquad = 'bookings.update.squad',
  BookingsUpdateOwn = 'bookings.update.own',
  BookingsDelete = 'bookings.delete',
  BookingsDeleteSquad = 'bookings.delete.squad',
  BookingsDeleteOwn = 'bookings.delete.own',
  BookingHistoryRead = 'booking-history.read',
  BookingsCreate = 'bookings.create',
  BookingsCreateSquad = 'bookings.create.squad',
  BookingsCreateOwn = 'bookings.create.own',
  ClientsSearch = 'clients.search',
  ClientsCreate = 'clients.create',
  ClientsRead = 'clients.read',
  ClientsUpdate = 'clients.update',
  ClientPackagesRead = 'client-packages.read',
  ClientPackagesCreate = 'client-packages.create',
  ClientPackagesDelete = 'client-packages.delete',
  PromotionsRead = 'promotions.read',
  PromotionsCreate = 'promotions.create',
  PromotionsUpdate = 'promotions.update',
  PackageTemplatesRead = 'package-templates.read',
  PackageTemplatesCreate = 'package-templates.create',
  PackageTemplatesUpdate = 'package-templates.update',
  SquadsRead = 'squads.read',
  SquadsCreate = 'squads.create',
  SquadsUpdate = 'squads.update',
  SquadsDelete = 'squads.delete',
  RolesRead = 'roles.read',
  RolesCreate = 'roles.create',
  RolesUpdate = 'roles.update',
  RolesDelete = 'roles.delete',
  PermissionsRead = 'permissions.read',
  FlowsRead = 'flows.read',
  FlowsUpdate = 'flows.update',
  MessageTemplatesRead = 'message_templates.read',
  MessageTemplatesManage = 'message_templates.manage',
  MessageTemplatesSend = 'message_templates.send',
  EmployeeAccessUpdate = 'employee-access.update',
  EmployeeServicesUpdate = 'employee-services.update',
  HolidaysCreate = 'holidays.create',
  HolidaysCreateSquad = 'holidays.create.squad',
  HolidaysCreateOwn = 'holidays.create.own',
  HolidaysUpdate = 'holidays.update',
  HolidaysUpdateSquad = 'holidays.update.squad',
  HolidaysUpdateOwn = 'holidays.update.own',
  HolidaysDelete = 'holidays.delete',
  HolidaysDeleteSquad = 'holidays.delete.squad',
  HolidaysDeleteOwn = 'holidays.delete.own',
  WeeklyClosuresCreate = 'weekly-closures.create',
  WeeklyClosuresCreateSquad = 'weekly-closures.create.squad',
  WeeklyClosuresCreateOwn = 'weekly-closures.create.own',
  WeeklyClosuresUpdate = 'weekly-closures.update',
  WeeklyClosuresUpdateSquad = 'weekly-closures.update.squad',
  WeeklyClosuresUpdateOwn = 'weekly-closures.update.own',
  WeeklyClosuresDelete = 'weekly-closures.delete',
  WeeklyClosuresDeleteSquad = 'weekly-closures.delete.squad',
  WeeklyClosuresDeleteOwn = 'weekly-closures.delete.own',
  LedgerTransactionsRead = 'ledger.transactions.read',
  LedgerCashRegisterClose = 'ledger.cashregister.close',
  LedgerCashRegisterOpen = 'ledger.cashregister.open',
  LedgerCashRegisterRead = 'ledger.cashregister.read',
  LedgerCashRegisterReopen = 'ledger.cashregister.reopen',
  LedgerBillingManage = 'ledger.billing.manage',
  LedgerTransactionsCreate = 'ledger.transactions.create',
}

/** The parts of the business side that a company can turn off. */
export enum ModuleCode {
  Squads = 'squads',
  Roles = 'roles',
  Promotions = 'promotions',
  Packages = 'packages',
  Flows = 'flows',
  Templates = 'templates',
  Waitlist = 'waitlist',
  Payments = 'payments',
  Expenses = 'expenses',
  Posts = 'posts',
}

/** What the person may do for one company, as the server said when the company's session was opened. */
export interface CompanySession {
  companyId: string;
  /** May hold codes that this app does not know, as may the modules. */
  permissions: readonly string[];
  /** Null when the person is none of the company's employees. */
  employeeId: string | null;
  fullService: boolean;
  squadEmployeeIds: readonly string[];
  /** An IANA name. */
  timeZone: string | null;
  disabledModules: readonly string[];
}

/** A company that the person works for. */
export interface CompanyAccount {
  companyId: string;
  name: string;
  slug: string;
  profilePhotoBlobId: string | null;
}

export type ActiveAccount = { kind: 'personal' } | { kind: 'company'; companyId: string };

export const PERSONAL_ACCOUNT: ActiveAccount = { kind: 'personal' };

export interface ActingAccount {
  active: ActiveAccount;
  companySession: CompanySession | null;
}

export const ACTING_PERSONALLY: ActingAccount = { active: PERSONAL_ACCOUNT, companySession: null };

/** Without an account when the chosen company's session could not be had just now. */
export interface LoadedAccounts extends Partial<ActingAccount> {
  companies: readonly CompanyAccount[];
}
