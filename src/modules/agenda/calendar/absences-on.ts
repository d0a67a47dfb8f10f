import { compareTexts } from '#/core/compare-texts';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import type { DayOff, WeeklyClosure } from '#/modules/agenda/records/types';
import { weekdayOf } from '#/ui/format/calendar';

import type { AgendaContext } from './agenda-context';

/** An absence or a closure on one date. */
export interface DayAbsence extends Pick<DayOff, 'employeeId' | 'startTime' | 'endTime' | 'description'> {
  key: string;
  /** Null for a weekly closure. */
  dayOffId: string | null;
}

export function absencesOn(
  date: string,
  { dayOffs, weeklyClosures }: Pick<AgendaContext, 'dayOffs' | 'weeklyClosures'>,
  visible: EmployeeSet,
): DayAbsence[] {
  const weekday = weekdayOf(date);
  const absences = [
    ...dayOffs
      .filter((dayOff) => dayOff.date === date)
      .map((dayOff) => ({ ...dayOff, key: `off-${dayOff.id}`, dayOffId: dayOff.id })),
    ...weeklyClosures
      .filter((closure) => closure.dayOfWeek === weekday)
      .map((closure) => ({ ...closure, key: `closure-${closure.id}`, dayOffId: null, description: null })),
  ];
  return absences
    .filter(({ employeeId }) => employeeId === null || hasEmployee(visible, employeeId))
    .sort(businessFirst);
}

/** The whole business before single employees, whole days before hours. */
export function businessFirst(
  a: Pick<WeeklyClosure, 'employeeId' | 'startTime'>,
  b: Pick<WeeklyClosure, 'employeeId' | 'startTime'>,
): number {
  return (
    Number(a.employeeId !== null) - Number(b.employeeId !== null) ||
    compareTexts(a.startTime ?? '00:00', b.startTime ?? '00:00')
  );
}
