import { mergeRanges, type MinuteRange, minutesOf } from '#/modules/agenda/minute-range';
import type { WorkOverrideInput } from '#/modules/agenda/records/types';
import { weekdayOf } from '#/ui/format/calendar';

/** An employee's own hours for the date or for its weekday. */
export function workOverridesOn<Override extends WorkOverrideInput>(
  date: string,
  employeeId: string,
  overrides: readonly Override[],
): Override[] {
  const weekday = weekdayOf(date);
  return overrides.filter(
    (override) =>
      override.employeeId === employeeId &&
      (override.date === null ? override.dayOfWeek === weekday : override.date === date),
  );
}

export function mergedOverrideRanges(
  overrides: readonly Pick<WorkOverrideInput, 'startTime' | 'endTime'>[],
): MinuteRange[] {
  return mergeRanges(overrides.map((override) => minutesOf(override)));
}
