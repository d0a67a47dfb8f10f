import { agendaScope, can, canPublishIn, hasFullService, moduleOn } from './permission-model';
import { type CompanySession, ModuleCode, Permission } from './types';

export type BusinessModuleFlags = ReturnType<typeof businessModules>;

type Flag = keyof BusinessModuleFlags;

const SHOWCASE: readonly Flag[] = [
  'services',
  'categories',
  'posts',
  'companySettings',
  'promotions',
  'packages',
];

/** The screens of the showcase and business tabs, each with the rights of which one opens it. */
const SCREENS = new Map<string, readonly Flag[]>([
  ['vitrina', SHOWCASE],
  ['business-profile', SHOWCASE],
  ['business-posts', SHOWCASE],
  ['company-settings', ['companySettings']],
  ['privacy', ['companySettings']],
  ['follow-requests', ['companySettings']],
  ['my-alerts', ['myAlerts']],
  ['company-operations', ['operations']],
  ['my-services', ['services']],
  ['service-form', ['createService', 'editService']],
  ['service-language', ['editService']],
  ['service-categories', ['categories']],
  ['promociones', ['promotions']],
  ['bonos', ['packages']],
  ['escuadras', ['squads']],
  ['roles', ['roles']],
  ['my-artists', ['artists']],
  ['artist-form', ['addArtist', 'editArtist']],
  ['whatsapp-message', ['settings']],
  ['horarios', ['schedule']],
  ['weekly-closure', ['schedule']],
  ['day-off', ['schedule']],
  ['business-hours', ['schedule']],
  ['hours-range', ['schedule']],
  ['work-override', ['schedule']],
]);

/** What of the business side exists for the person. */
export function businessModules(session: CompanySession | null, companyId: string) {
  const may = (code: Permission) => can(session, companyId, code);
  const agenda = agendaScope(session, companyId) !== null;
  const readsSchedule =
    may(Permission.WeeklyClosuresRead) || may(Permission.HolidaysRead) || may(Permission.BusinessHoursRead);
  return {
    agenda,
    services: may(Permission.ServicesRead),
    createService: may(Permission.ServicesCreate),
    editService: may(Permission.ServicesUpdate),
    categories: may(Permission.CategoriesRead),
    editCategories: may(Permission.CategoriesUpdate),
    artists: may(Permission.EmployeesRead),
    addArtist: may(Permission.EmployeesCreate),
    editArtist: may(Permission.EmployeesUpdate),
    editArtistTerms: may(Permission.EmployeeServicesUpdate),
    schedule: agenda && readsSchedule,
    promotions: may(Permission.PromotionsRead),
    createPromotion: may(Permission.PromotionsCreate),
    editPromotion: may(Permission.PromotionsUpdate),
    packages: may(Permission.PackageTemplatesRead) && may(Permission.ClientPackagesRead),
    createPackage: may(Permission.PackageTemplatesCreate),
    editPackage: may(Permission.PackageTemplatesUpdate),
    squads: may(Permission.SquadsRead) && may(Permission.EmployeesRead),
    createSquad: may(Permission.SquadsCreate),
    editSquad: may(Permission.SquadsUpdate),
    deleteSquad: may(Permission.SquadsDelete),
    roles: may(Permission.RolesRead) && may(Permission.PermissionsRead),
    createRole: may(Permission.RolesCreate),
    editRole: may(Permission.RolesUpdate),
    deleteRole: may(Permission.RolesDelete),
    assignRole: may(Permission.EmployeeAccessUpdate) && moduleOn(session, ModuleCode.Roles),
    flows: may(Permission.FlowsRead),
    editFlow: may(Permission.FlowsUpdate),
    templates: may(Permission.MessageTemplatesRead),
    manageTemplates: may(Permission.MessageTemplatesManage),
    sendTemplate: may(Permission.MessageTemplatesSend),
    posts: canPublishIn(session, companyId),
    companySettings: may(Permission.CompanyManage),
    operations: may(Permission.CompanyManage) && hasFullService(session, companyId),
    myAlerts: hasFullService(session, companyId),
    settings: may(Permission.ServicesRead) && may(Permission.CompanyManage),
  };
}

export function hasShowcase(flags: BusinessModuleFlags): boolean {
  return SHOWCASE.some((flag) => flags[flag]);
}

/** The first screen of company mode. */
export function companyHomeRoute(flags: BusinessModuleFlags): '/hoy' | '/vitrina' | '/mi-negocio' {
  if (flags.agenda) return '/hoy';
  return hasShowcase(flags) ? '/vitrina' : '/mi-negocio';
}

/** Whether a screen of the showcase and business tabs may open; one that is not listed never does. */
export function canOpenBusinessScreen(routeName: string, flags: BusinessModuleFlags): boolean {
  return routeName === 'mi-negocio' || Boolean(SCREENS.get(routeName)?.some((flag) => flags[flag]));
}
