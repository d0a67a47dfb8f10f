import { Permission } from '../src/modules/accounts/types';
import type { PermissionEntry } from '../src/modules/team';

import { employeeName } from './companies';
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
  Permission.BookingHistoryRead,
  Permission.ClientsSearch,
  Permission.ClientsRead,
  Permission.ClientsCreate,
  Permission.ClientsUpdate,
  Permission.EmployeesRead,
  Permission.ServicesRead,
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
    ...{ id: 'fin-de-semana', code: null, isSystemRole: false, name: 'Recepción de fin de semana' },
    description: 'Recibe a los clientes y mueve citas.',
    permissionCodes: RECEPTION_RIGHTS.filter((code) => code !== Permission.ClientsUpdate),
    textChangedAt: '2026-06-01T10:00:00.000Z',
    translations: {
      en: { name: 'Weekend reception', description: null, updatedAt: '2026-06-01T10:00:00.000Z' },
    },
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

const WORDS: Record<string, string> = {
  create: 'Crear',
  read: 'Ver',
  update: 'Cambiar',
  delete: 'Eliminar',
  manage: 'Administrar',
  search: 'Buscar',
  send: 'Enviar',
  open: 'Abrir',
  close: 'Cerrar',
  reopen: 'Reabrir',
  own: 'solo lo propio',
  squad: 'solo de su escuadra',
  settings: 'los ajustes',
  transactions: 'los movimientos',
  cashregister: 'la caja',
  billing: 'los cobros',
};

/** All that a role may allow. */
export const PERMISSIONS: PermissionEntry[] = Object.values(Permission).map((code) => {
  const [, ...parts] = code.split('.');
  const isReach = (part: string) => ['own', 'squad'].includes(part);
  const [action, object] = parts.filter((part) => !isReach(part)).reverse();
  const said = [action, object].flatMap((part) => (part ? WORDS[part] : [])).join(' ');
  const reach = parts.find(isReach);
  return { id: code, code, description: reach ? `${said}, ${WORDS[reach]}` : said };
});
