import { useState } from 'react';

import {
  type HoursRange,
  type HoursRangeInput,
  hoursRangeInputFrom,
  validHoursRange,
} from '#/modules/agenda';

/** On working days, in the morning. */
const NEW_RANGE: HoursRangeInput = {
  daysOfWeek: [1, 2, 3, 4, 5],
  startTime: '09:00',
  endTime: '13:00',
  appliesToCalendarView: true,
  appliesToBooking: true,
};

export function useHoursRangeForm(existing: HoursRange | null) {
  const former = existing ? hoursRangeInputFrom(existing) : NEW_RANGE;
  // What nobody has touched here follows the stored range, which others may change meanwhile.
  const [changes, setChanges] = useState<Partial<HoursRangeInput>>({});
  const change = (changed: Partial<HoursRangeInput>) => setChanges((current) => ({ ...current, ...changed }));
  const input = { ...former, ...changes };
  const { daysOfWeek } = input;
  return {
    input,
    former,
    /** What saving it takes. */
    toSave: existing ? changes : input,
    change,
    toggleDay(day: number) {
      const others = daysOfWeek.filter((other) => other !== day);
      const isOn = others.length < daysOfWeek.length;
      change({ daysOfWeek: isOn ? others : [...others, day].sort((a, b) => a - b) });
    },
    valid: validHoursRange(input),
  };
}
