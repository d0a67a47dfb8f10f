import { useState } from 'react';
import { View } from 'react-native';

import { useBookingStyles } from '#/features/consumers/booking/parts/use-booking-styles';
import type { BookingCompany, BookingDraft } from '#/modules/booking-flow';
import { canGoNextMonth, monthIndex, monthOf, shiftMonth, toIsoDate } from '#/ui/format/calendar';
import { useNow } from '#/ui/format/use-now';

import { BookingCalendar } from './booking-calendar';
import { ReadFailure } from './read-failure';
import { useMonthAvailability } from './use-month-availability';

interface ScheduleCalendarProps {
  company: BookingCompany;
  draft: BookingDraft;
  onSelect: (date: string) => void;
}

/** The days on which there is room for the whole draft. */
export function ScheduleCalendar({ company, draft, onSelect }: ScheduleCalendarProps) {
  const styles = useBookingStyles();
  const now = useNow();
  const today = toIsoDate(now);
  const [month, setMonth] = useState(() => monthOf(draft.date ?? today));
  const { data: days = [], ...read } = useMonthAvailability(company.id, draft, month.year, month.month);

  const available = new Set(days.filter((day) => day.available).map(({ date }) => date));
  // A full day has a waiting list, which takes one service.
  const selectable =
    draft.items.length === 1
      ? new Set(days.map(({ date }) => date).filter((date) => date >= today))
      : available;
  return (
    <View style={styles.stack}>
      <BookingCalendar
        month={month}
        available={available}
        selectable={selectable}
        selectedDate={draft.date}
        canGoPrev={monthIndex(month) > monthIndex(monthOf(today))}
        canGoNext={canGoNextMonth(month, now, company.bookingWindowMonths)}
        isLoading={read.isPending || read.isPlaceholderData}
        onMonthChange={(step) => setMonth(shiftMonth(month, step))}
        onSelect={onSelect}
      />
      {read.isLoadingError && <ReadFailure />}
    </View>
  );
}
