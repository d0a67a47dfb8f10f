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

interface ArtistsDay {
  employeeId: string;
  date: string;
}

/** What keeps an artist from working at a time. */
export function obstacleTo(
  schedule: Schedule,
  day: ArtistsDay,
  time: MinuteRange,
): 'absence' | 'hours' | null {
  const { hours, absences } = workdayOf(schedule, day);
  if (absences.some((absence) => overlap(absence, time))) return 'absence';
  return hours.some((range) => contains(range, time)) ? null : 'hours';
}

/** Whether an artist works at any time of a day. */
export function worksOn(schedule: Schedule, day: ArtistsDay): boolean {
  const { hours, absences } = workdayOf(schedule, day);
  const away = mergeRanges(absences);
  return hours.some((range) => !away.some((absence) => contains(absence, range)));
}

/** Who has hours of her own on a day keeps to those, also while the business is closed. */
function workdayOf(schedule: Schedule, { employeeId, date }: ArtistsDay) {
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
  return {
    hours: hasOwnHours ? ownHours : salonHours(schedule, weekday),
    absences: absences.map((absence) => minutesOf(absence)),
  };
}

function salonHours({ hoursRanges, businessHours }: Schedule, weekday: number): MinuteRange[] {
  const ranges = hoursRanges.filter(
    ({ appliesToBooking, daysOfWeek }) => appliesToBooking && daysOfWeek.includes(weekday),
  );
  return mergeRanges((ranges.length > 0 ? ranges : [businessHours]).map((range) => minutesOf(range)));
}
