import type { Visit, VisitProcedure } from '#/modules/bookings';
import { toIsoDate } from '#/ui/format/calendar';

const MAX_REPEAT_SHORTCUTS = 3;

/** A service that somebody has had from an artist, to book it again. */
export interface RepeatShortcut
  extends
    Pick<Visit, 'companyId' | 'companySlug' | 'companyName' | 'companyProfilePhotoBlobId'>,
    Pick<VisitProcedure, 'serviceId' | 'serviceName' | 'serviceImageBlobId' | 'employeeId' | 'employeeName'> {
  key: string;
  lastDate: string;
}

/** Takes the past visits latest first, and gives each choice once. A visit of today may still be going on. */
export function repeatShortcuts(
  past: readonly Visit[],
  now: Date,
  limit = MAX_REPEAT_SHORTCUTS,
): RepeatShortcut[] {
  const today = toIsoDate(now);
  const shortcuts = new Map<string, RepeatShortcut>();
  for (const visit of past) {
    if (visit.status !== 'completed' || visit.date >= today || !visit.companySlug) continue;
    for (const procedure of visit.procedures) {
      if (!procedure.completed || !procedure.serviceId || !procedure.employeeId) continue;
      const key = [visit.companyId, procedure.serviceId, procedure.employeeId].join('|');
      if (!shortcuts.has(key)) shortcuts.set(key, { ...visit, ...procedure, key, lastDate: visit.date });
    }
  }
  return [...shortcuts.values()].slice(0, limit);
}
