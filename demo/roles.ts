import { Permission } from '../src/modules/accounts/types';
import type { Language } from '../src/core/texts/language';
import type { PermissionEntry } from '../src/modules/team';

import { employeeName } from './companies';
import { type InEach, readIn } from './reader';
import type { Company, Role, Squad, StaffMember } from './records';

export const ARTIST_RIGHTS = [
  Permission.BookingsReadOwn,
  Permission.BookingsUpdateOwn,
  Permission.HolidaysRead,
  Permission.HolidaysCreateOwn,
  Permission.HolidaysDeleteOwn,
  Permission.WeeklyClosuresRead,
  Permission.PostsCreateOwn,
  Permission.PostsUpdateOwn,
  Permission.PostsDeleteOwn,
];

export const SQUAD_RIGHTS = [
  Permission.BookingsReadSquad,
  Permission.BookingsCreateSquad,
  Permission.BookingsUpdateSquad,
  Permission.BookingsDeleteOwn,
  Permission.BookingHistoryRead,
  Permission.ClientsSearch,
  Permission.ClientsCreate,
  Permission.EmployeesRead,
  Permission.ServicesRead,
  Permission.HolidaysRead,
  Permission.HolidaysCreateSquad,
  Permission.HolidaysUpdateSquad,
  Permission.HolidaysDeleteSquad,
  Permission.WeeklyClosuresRead,
  Permission.BusinessHoursRead,
];

const RECEPTION_RIGHTS = [
  Permission.BookingsRead,
  Permission.BookingsCreate,
  Permission.BookingsUpdate,
  Permission.BookingsDelete,
  Permission.BookingHistoryRead,
  Permission.ClientsSearch,
  Permission.ClientsRead,
  Permission.ClientsCreate,
  Permission.ClientsUpdate,
  Permission.EmployeesRead,
  Permission.ServicesRead,
  Permission.HolidaysRead,
  Permission.WeeklyClosuresRead,
  Permission.BusinessHoursRead,
];

/** What every company begins with. */
export function systemRoles(): Role[] {
  return [
    systemRole('artista', 'Artista', 'Ve sus propias citas.', ARTIST_RIGHTS),
    systemRole('recepcionista', 'Recepcionista', 'Lleva la agenda de todos.', RECEPTION_RIGHTS),
    systemRole('lider-escuadra', 'Líder de escuadra', 'Lleva la agenda de su escuadra.', SQUAD_RIGHTS),
    systemRole('admin', 'Administrador', 'Lo ve y lo hace todo.', Object.values(Permission)),
  ];
}

/** Estudio Norte's own. */
export function weekendRole(): Role {
  return {
    id: 'fin-de-semana',
    code: null,
    isSystemRole: false,
    name: 'Recepción de fin de semana',
    description: 'Recibe a los clientes y mueve citas.',
    permissionCodes: RECEPTION_RIGHTS.filter((code) => code !== Permission.ClientsUpdate),
    textChangedAt: '2026-06-01T10:00:00.000Z',
    translations: {
      en: { name: 'Weekend reception', description: null, updatedAt: '2026-06-01T10:00:00.000Z' },
    },
  };
}

/** The app writes the names of the system's roles, a company those of its own. */
const SYSTEM_TEXTS: Record<string, Partial<InEach<{ name: string; description: string }>>> = {
  artista: {
    en: { name: 'Artist', description: 'Sees their own appointments.' },
    fr: { name: 'Artiste', description: 'Voit ses propres rendez-vous.' },
  },
  recepcionista: {
    en: { name: 'Receptionist', description: "Runs everybody's schedule." },
    fr: { name: 'Réceptionniste', description: "Gère l'agenda de tout le monde." },
  },
  'lider-escuadra': {
    en: { name: 'Squad leader', description: "Runs their squad's schedule." },
    fr: { name: "Chef d'équipe", description: "Gère l'agenda de son équipe." },
  },
  admin: {
    en: { name: 'Administrator', description: 'Sees and does everything.' },
    fr: { name: 'Administrateur', description: 'Voit tout et fait tout.' },
  },
};

export function describeRole(role: Role, language: Language): Role {
  return {
    ...readIn(language, role),
    ...(role.code && SYSTEM_TEXTS[role.code]?.[language]),
    baseName: role.name,
    baseDescription: role.description,
  };
}

function systemRole(code: string, name: string, description: string, rights: readonly string[]): Role {
  return { id: code, code, name, description, isSystemRole: true, permissionCodes: [...rights] };
}

export function giveRole(member: StaffMember, { id, permissionCodes }: Role): void {
  member.roleId = id;
  member.rights = permissionCodes;
}

export function describeSquad(company: Company, squad: Squad) {
  const nameOf = (employeeId: string) => employeeName(company, employeeId) ?? '';
  return {
    id: squad.id,
    name: squad.name,
    leaderEmployeeId: squad.leaderId,
    leaderName: nameOf(squad.leaderId),
    members: squad.memberIds.map((employeeId) => ({ employeeId, name: nameOf(employeeId) })),
  };
}

const WORDS: Record<string, InEach<string>> = {
  create: { es: 'Crear', en: 'Create', fr: 'Créer' },
  read: { es: 'Ver', en: 'See', fr: 'Voir' },
  update: { es: 'Cambiar', en: 'Change', fr: 'Modifier' },
  delete: { es: 'Eliminar', en: 'Delete', fr: 'Supprimer' },
  manage: { es: 'Administrar', en: 'Manage', fr: 'Gérer' },
  search: { es: 'Buscar', en: 'Search', fr: 'Rechercher' },
  send: { es: 'Enviar', en: 'Send', fr: 'Envoyer' },
  open: { es: 'Abrir', en: 'Open', fr: 'Ouvrir' },
  close: { es: 'Cerrar', en: 'Close', fr: 'Fermer' },
  reopen: { es: 'Reabrir', en: 'Reopen', fr: 'Rouvrir' },
  own: { es: 'solo lo propio', en: 'only their own', fr: 'seulement les siens' },
  squad: { es: 'solo de su escuadra', en: "only their squad's", fr: 'seulement son équipe' },
  settings: { es: 'los ajustes', en: 'the settings', fr: 'les réglages' },
  transactions: { es: 'los movimientos', en: 'the transactions', fr: 'les mouvements' },
  cashregister: { es: 'la caja', en: 'the register', fr: 'la caisse' },
  billing: { es: 'los cobros', en: 'the charges', fr: 'les encaissements' },
};

/** All that a role may allow. */
export function describePermissions(language: Language): PermissionEntry[] {
  const isReach = (part: string) => ['own', 'squad'].includes(part);
  return Object.values(Permission).map((code) => {
    const [, ...parts] = code.split('.');
    const [action, object] = parts.filter((part) => !isReach(part)).reverse();
    const said = [action, object].flatMap((part) => (part && WORDS[part]?.[language]) || []).join(' ');
    const reach = parts.find(isReach);
    return { id: code, code, description: reach ? `${said}, ${WORDS[reach]?.[language]}` : said };
  });
}
