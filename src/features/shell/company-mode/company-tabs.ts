import {
  type BusinessModuleFlags,
  canOpenBusinessScreen,
  canOpenCashScreen,
  type CashAccessFlags,
  companyHomeRoute,
} from '#/modules/accounts';

export interface CompanyRights {
  modules: BusinessModuleFlags;
  cash: CashAccessFlags;
  readsClients: boolean;
}

/** The tabs in the order that they stand in, each with its stack's first screen and those that stay narrow. */
export const companyTabs = {
  '(clientes)': {
    first: 'clientes',
    centered: [
      'plantillas',
      'plantilla',
      'flujos',
      'flujo-mensaje',
      'plantilla-eventos',
      'cliente',
      'cobro',
      'agenda-new',
      'agenda-edit',
    ],
  },
  '(vitrina)': {
    first: 'vitrina',
    centered: [
      'my-services',
      'service-form',
      'service-language',
      'service-categories',
      'bonos',
      'promociones',
      'company-settings',
      'privacy',
    ],
  },
  '(hoy)': { first: 'hoy', centered: ['agenda-new', 'agenda-edit', 'agenda-absence', 'cliente', 'cobro'] },
  '(caja)': {
    first: 'caja',
    centered: [
      'artistas',
      'gastos',
      'recurrentes',
      'movimientos',
      'mis-ganancias',
      'artista',
      'gasto',
      'recurrente',
      'movimiento-artista',
      'cobro',
    ],
  },
  '(negocio)': {
    first: 'mi-negocio',
    centered: [
      'my-artists',
      'artist-form',
      'roles',
      'escuadras',
      'company-settings',
      'privacy',
      'follow-requests',
      'my-alerts',
      'company-operations',
      'whatsapp-message',
      'horarios',
      'weekly-closure',
      'day-off',
      'business-hours',
      'hours-range',
      'work-override',
      'agenda-new',
      'agenda-edit',
      'cliente',
      'cobro',
    ],
  },
} as const;

export type CompanyTab = keyof typeof companyTabs;

/** What the address must name for a screen to have something to show. */
const SUBJECTS: Record<string, string> = {
  'agenda-booking': 'id',
  artista: 'id',
  cliente: 'id',
  'cliente-historial': 'id',
  cobro: 'group',
  'flujo-mensaje': 'key',
  'movimiento-artista': 'id',
  plantilla: 'id',
  'plantilla-eventos': 'id',
};

export function hasSubject(screen: string, parameters: object = {}): boolean {
  const subject = SUBJECTS[screen];
  return !subject || Object.entries(parameters).some(([name, value]) => name === subject && Boolean(value));
}

/** Where a screen that the rights refuse leads instead; null for one that may open. */
export function redirectFrom(tab: CompanyTab, screen: string, rights: CompanyRights) {
  const { modules, cash, readsClients } = rights;
  const home = companyHomeRoute(modules);
  const opensForVisit = mayOpenForVisit(screen, rights);
  switch (tab) {
    case '(clientes)':
      if (!readsClients) return home;
      return opensForVisit === false ? '/clientes' : null;
    case '(vitrina)':
      return canOpenBusinessScreen(screen, modules) ? null : home;
    case '(hoy)':
      if (!modules.agenda) return home;
      return opensForVisit === false ? '/hoy' : null;
    case '(caja)':
      if (!cash.tab) return home;
      return canOpenCashScreen(screen, cash) ? null : '/caja';
    case '(negocio)':
      return (opensForVisit ?? canOpenBusinessScreen(screen, modules)) ? null : '/mi-negocio';
  }
}

/** For what several tabs show of a visit: the visit, its client and its charge. Undefined for all other screens. */
function mayOpenForVisit(screen: string, { modules, cash, readsClients }: CompanyRights) {
  if (screen.startsWith('agenda-')) return modules.agenda;
  if (screen === 'cobro') return canOpenCashScreen(screen, cash);
  return ['cliente', 'cliente-historial'].includes(screen) ? readsClients : undefined;
}

/** A tab without its first screen is left out of the bar. */
export function hiddenTabs(rights: CompanyRights): CompanyTab[] {
  const tabs = Object.keys(companyTabs) as CompanyTab[];
  return tabs.filter((tab) => redirectFrom(tab, companyTabs[tab].first, rights) !== null);
}
