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
    forms: [
      'plantilla',
      'flujo-mensaje',
      'plantilla-eventos',
      'cliente',
      'cobro',
      'agenda-new',
      'agenda-edit',
    ],
  },
  '(vitrina)': { first: 'vitrina', forms: ['service-form', 'service-language'] },
  '(hoy)': { first: 'hoy', forms: ['agenda-new', 'agenda-edit', 'agenda-absence', 'cliente', 'cobro'] },
  '(caja)': {
    first: 'caja',
    forms: [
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
    forms: [
      'artist-form',
      'company-settings',
      'privacy',
      'follow-requests',
      'company-operations',
      'whatsapp-message',
      'weekly-closure',
      'day-off',
      'business-hours',
      'hours-range',
      'work-override',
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
  const isRefusedCharge = screen === 'cobro' && !canOpenCashScreen(screen, cash);
  switch (tab) {
    case '(clientes)': {
      if (!readsClients) return home;
      const isRefusedBooking = screen.startsWith('agenda-') && !modules.agenda;
      return isRefusedCharge || isRefusedBooking ? '/clientes' : null;
    }
    case '(vitrina)':
      return canOpenBusinessScreen(screen, modules) ? null : home;
    case '(hoy)': {
      if (!modules.agenda) return home;
      const isRefusedClient = ['cliente', 'cliente-historial'].includes(screen) && !readsClients;
      return isRefusedCharge || isRefusedClient ? '/hoy' : null;
    }
    case '(caja)':
      if (!cash.tab) return home;
      return canOpenCashScreen(screen, cash) ? null : '/caja';
    case '(negocio)':
      return canOpenBusinessScreen(screen, modules) ? null : '/mi-negocio';
  }
}

/** A tab without its first screen is left out of the bar. */
export function hiddenTabs(rights: CompanyRights): CompanyTab[] {
  const tabs = Object.keys(companyTabs) as CompanyTab[];
  return tabs.filter((tab) => redirectFrom(tab, companyTabs[tab].first, rights) !== null);
}
