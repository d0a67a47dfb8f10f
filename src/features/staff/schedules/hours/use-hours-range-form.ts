import { useState } from 'react';

import { changesBetween } from '#/core/changes-between';
import { type Toggles, withToggles } from '#/core/toggles';
import { type HoursRange, type HoursRangeInput, validHoursRange } from '#/modules/agenda';

/** On working days, in the morning. */
const NEW_RANGE: HoursRangeInput = {
  daysOfWeek: [1, 2, 3, 4, 5],
  startTime: '09:00',
  endTime: '13:00',
  appliesToCalendarView: true,
  appliesToBooking: true,
};

export function useHoursRangeForm(existing: HoursRange | null) {
  // What nobody has touched here follows the stored range, which others may change meanwhile.
  const [changes, setChanges] = useState<Partial<HoursRangeInput>>({});
  const [days, setDays] = useState<Toggles>({});
  const change = (changed: Partial<HoursRangeInput>) => setChanges((current) => ({ ...current, ...changed }));
  const daysIn = (range: HoursRange | null) => {
    const chosen = withToggles((range ?? NEW_RANGE).daysOfWeek.map(String), days);
    return chosen.map(Number).sort((a, b) => a - b);
  };
  const input = { ...(existing ?? NEW_RANGE), ...changes, daysOfWeek: daysIn(existing) };
  return {
    input,
    /** What changes in the range as it is by now; null for a new one. */
    edit: (newest: HoursRange | null): Partial<HoursRangeInput> => ({
      ...changesBetween(existing, input),
      daysOfWeek: daysIn(newest),
    }),
    change,
    toggleDay: (day: number) => setDays({ ...days, [day]: !input.daysOfWeek.includes(day) }),
    valid: validHoursRange(input),
  };
}
