import { useState } from 'react';

import {
  absencesOn,
  type AgendaAccess,
  bookingsOn,
  selectedDayForMonth,
  shownTypes,
  visibleBookings,
} from '#/modules/agenda';
import { monthOf, shiftMonth } from '#/ui/format/calendar';

import { useMonthDots } from './use-month-dots';

/** One day of the agenda, and the month that it lies in. */
export function useAgendaMonthView(access: AgendaAccess, today: string) {
  // Null until somebody chooses: the screen may stay open for days.
  const [chosenDate, select] = useState<string | null>(null);
  const selectedDate = chosenDate ?? today;
  const month = monthOf(selectedDate);
  const { bookings, context, dots } = useMonthDots(access, month, today);
  const types = shownTypes(access);
  const { isPending, isError, isSyncFailed } = bookings;
  return {
    month,
    selectedDate,
    select,
    changeMonth: (months: number) =>
      select((date) => selectedDayForMonth(shiftMonth(monthOf(date ?? today), months), today)),
    goToday: () => select(null),
    dots,
    day: {
      bookings: types.has('appointment')
        ? visibleBookings(bookingsOn(bookings.data ?? [], selectedDate), access.visible)
        : [],
      // A list of them alone would look like a day without bookings.
      absences:
        types.has('off') && !isPending && !isError
          ? absencesOn(selectedDate, context.data, access.visible)
          : [],
      isPending,
      isError,
    },
    artists: context.data.artists,
    /** What is shown may be old. */
    isOffline: (isSyncFailed || context.isSyncFailed) && !isError,
    refresh: () => Promise.all([bookings.refetch(), context.refetch()]),
  };
}
