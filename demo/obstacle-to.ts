import { mergedOverrideRanges, workOverridesOn } from '../src/modules/agenda/day/work-overrides';
import {
  contains,
  mergeRanges,
  type MinuteRange,
  minutesOf,
  overlap,
} from '../src/modules/agenda/minute-range';
import { weekdayOf } from '../src/ui/format/calendar';

import type { Schedule } from './records';

/**
 * What keeps an artist from working at a time. Who has hours of her own on a day keeps to those, also while the
 * business is closed.
 */
export function obstacleTo(
  schedule: Schedule,
  { employeeId, date }: { employeeId: string; date: string },
  time: MinuteRange,
): 'absence' | 'hours' | null {
  const weekday = weekdayOf(date);
  const ownHours = mergedOverrideRanges(workOverridesOn(date, employeeId, schedule.workOverrides));
  const hasOwnHours = ownHours.length > 0;
  const absences = [
    ...schedule.dayOffs.filter(
      (dayOff) =>
        dayOff.date === date && (dayOff.employeeId === employeeId || (!dayOff.employeeId && !hasOwnHours)),
    ),
    ...schedule.weeklyClosures.filter(
      (closure) =>
        closure.dayOfWeek === weekday && !hasOwnHours && (closure.employeeId ?? employeeId) === employeeId,
    ),
  ];
  if (absences.some((absence) => overlap(minutesOf(absence), time))) return 'absence';
  const hours = hasOwnHours ? ownHours : salonHours(schedule, weekday);
  return hours.some((range) => contains(range, time)) ? null : 'hours';
}

function salonHours({ hoursRanges, businessHours }: Schedule, weekday: number): MinuteRange[] {
  const ranges = hoursRanges.filter(
    ({ appliesToBooking, daysOfWeek }) => appliesToBooking && daysOfWeek.includes(weekday),
  );
  return mergeRanges((ranges.length > 0 ? ranges : [businessHours]).map((range) => minutesOf(range)));
}
