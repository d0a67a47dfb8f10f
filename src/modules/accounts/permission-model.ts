import { type ActiveAccount, type CompanySession, ModuleCode, Permission } from './types';

/** What counts for companies without the full service. */
const BASIC_PERMISSIONS: readonly Permission[] = [
  Permission.PostsCreate,
  Permission.PostsRead,
  Permission.PostsUpdate,
  Permission.PostsDelete,
  Permission.PostsCreateOwn,
  Permission.PostsUpdateOwn,
  Permission.PostsDeleteOwn,
  Permission.CompanyManage,
  Permission.ServicesRead,
  Permission.ServicesCreate,
  Permission.ServicesUpdate,
  Permission.CategoriesRead,
  Permission.CategoriesUpdate,
  Permission.EmployeesRead,
  Permission.EmployeesCreate,
  Permission.EmployeesUpdate,
];

const MODULE_PREFIXES: readonly (readonly [prefix: string, module: ModuleCode])[] = [
  ['squads.', ModuleCode.Squads],
  ['roles.', ModuleCode.Roles],
  ['permissions.', ModuleCode.Roles],
  ['promotions.', ModuleCode.Promotions],
  ['package-templates.', ModuleCode.Packages],
  ['client-packages.', ModuleCode.Packages],
  ['flows.', ModuleCode.Flows],
  ['message_templates.', ModuleCode.Templates],
  ['posts.', ModuleCode.Posts],
];

/** Whether the session allows it for that company; a session of another company allows nothing. */
export function can(session: CompanySession | null, companyId: string, code: Permission): boolean {
  if (session?.companyId !== companyId || !session.permissions.includes(code)) return false;
  if (!session.fullService && !BASIC_PERMISSIONS.includes(code)) return false;
  const module = MODULE_PREFIXES.find(([prefix]) => code.startsWith(prefix))?.[1];
  return module === undefined || moduleOn(session, module);
}

export function moduleOn(session: CompanySession | null, module: ModuleCode): boolean {
  return !session?.disabledModules.includes(module);
}

export function hasFullService(session: CompanySession | null, companyId: string): boolean {
  return session?.companyId === companyId && session.fullService;
}

/** The session, as long as its company is the one that is acted for. */
export function actingSession(
  active: ActiveAccount,
  companySession: CompanySession | null,
): CompanySession | null {
  return active.kind === 'company' && active.companyId === companySession?.companyId ? companySession : null;
}

/** Whose bookings the person may read: everybody's, the squad's, the person's own or none. */
export function agendaScope(
  session: CompanySession | null,
  companyId: string,
): 'company' | 'squad' | 'own' | null {
  if (can(session, companyId, Permission.BookingsRead)) return 'company';
  if (can(session, companyId, Permission.BookingsReadSquad)) return 'squad';
  if (can(session, companyId, Permission.BookingsReadOwn)) return 'own';
  return null;
}

export function canPublishIn(session: CompanySession | null, companyId: string): boolean {
  return (
    can(session, companyId, Permission.PostsCreate) || can(session, companyId, Permission.PostsCreateOwn)
  );
}

/** Whether the person publishes under their own name only, not under the company's. */
export function publishesAsArtist(session: CompanySession | null, companyId: string): boolean {
  return (
    !can(session, companyId, Permission.PostsCreate) && can(session, companyId, Permission.PostsCreateOwn)
  );
}

/** What the menu of one of the company's posts offers. */
export function postActions(
  session: CompanySession | null,
  companyId: string,
  post: { author: { id: string } | null; hidden?: boolean },
) {
  const own = post.author !== null && post.author.id === session?.employeeId;
  const any = can(session, companyId, Permission.PostsUpdate);
  return {
    edit: any || (own && can(session, companyId, Permission.PostsUpdateOwn)),
    delete:
      can(session, companyId, Permission.PostsDelete) ||
      (own && can(session, companyId, Permission.PostsDeleteOwn)),
    hide: any && post.author !== null && !post.hidden,
    show: any && Boolean(post.hidden),
  };
}
