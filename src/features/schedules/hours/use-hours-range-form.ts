import { useState } from 'react';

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
  const change = (changed: Partial<HoursRangeInput>) => setChanges((current) => ({ ...current, ...changed }));
  const input = { ...(existing ?? NEW_RANGE), ...changes };
  const { daysOfWeek } = input;
  return {
    input,
    change,
    toggleDay(day: number) {
      const others = daysOfWeek.filter((other) => other !== day);
      const isOn = others.length < daysOfWeek.length;
      change({ daysOfWeek: isOn ? others : [...others, day].sort((a, b) => a - b) });
    },
    valid: validHoursRange(input),
  };
}
