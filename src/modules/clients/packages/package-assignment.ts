import { InvalidPackageAssignmentError } from '#/modules/clients/errors';
import type { PackageTemplate } from '#/modules/clients/records/package-schemas';
import { monthOf, monthRange, shiftDate, shiftMonth } from '#/ui/format/calendar';

const DATE = /^\d{4}-\d{2}-\d{2}$/;

export interface PackageAssignment {
  templateId: string;
  /** Both null for a template that has a duration: the server then reckons the days. */
  startAt: string | null;
  endAt: string | null;
}

export function packageAssignment(
  template: PackageTemplate | null,
  startAt: string | null,
  endAt: string | null,
): PackageAssignment {
  if (!template?.active) throw new InvalidPackageAssignmentError('template');
  const { id: templateId, durationDays } = template;
  if (durationDays) return { templateId, startAt: null, endAt: null };
  if (!startAt || !endAt || !DATE.test(startAt) || !DATE.test(endAt) || endAt < startAt) {
    throw new InvalidPackageAssignmentError('dates');
  }
  return { templateId, startAt, endAt };
}

/** The last day of a period of whole months. */
export function periodEnd(startAt: string, months: number): string {
  const { to: lastDay } = monthRange(shiftMonth(monthOf(startAt), months));
  const sameDay = lastDay.slice(0, 8) + startAt.slice(8);
  return sameDay > lastDay ? lastDay : shiftDate(sameDay, -1);
}
