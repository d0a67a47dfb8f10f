import { agendaScope, can, type CompanySession, Permission } from '#/modules/accounts';
import type { EmployeeSet } from '#/modules/agenda/employee-set';
import type { AgendaOwner } from '#/modules/agenda/records/agenda-windows';

import { ALL_TYPES, type EntryType } from './agenda-filter';
import { canCreateAbsences } from './schedule-rights';
import { membersKey, visibleEmployeeIds } from './visibility';

/** What somebody sees of a company's agenda. */
export interface AgendaAccess {
  owner: AgendaOwner;
  visible: EmployeeSet;
  /** What may be read beside the bookings. */
  context: {
    dayOffs: boolean;
    weeklyClosures: boolean;
    artists: boolean;
    services: boolean;
    hours: boolean;
    absenceTypes: boolean;
  };
  /** What the filter leaves; without one everything shows. */
  show?: ReadonlySet<EntryType>;
}

const EVERYTHING: ReadonlySet<EntryType> = new Set(ALL_TYPES);

export function shownTypes({ show }: AgendaAccess): ReadonlySet<EntryType> {
  return show ?? EVERYTHING;
}

/** Null for those who may see nobody's bookings. */
export function agendaAccess(session: CompanySession): AgendaAccess | null {
  const { companyId } = session;
  const scope = agendaScope(session, companyId);
  if (!scope) return null;
  const may = (code: Permission) => can(session, companyId, code);
  const visible = visibleEmployeeIds(scope, session);
  return {
    owner: { companyId, scope, ...(scope === 'squad' && { members: membersKey(visible ?? []) }) },
    visible,
    context: {
      dayOffs: may(Permission.HolidaysRead),
      weeklyClosures: may(Permission.WeeklyClosuresRead),
      artists: may(Permission.EmployeesRead),
      services: may(Permission.ServicesRead),
      hours: may(Permission.BusinessHoursRead),
      absenceTypes: may(Permission.HolidaysRead) || canCreateAbsences(session, companyId),
    },
  };
}
