import { useLanguage, useT } from '#/core/texts/use-t';
import { BookingConflictList } from '#/ui/business/booking-conflict-list';
import { shortDate, shortDayInText } from '#/ui/format/date-labels';

import type { ScheduleConflictRow } from './use-future-bookings';

interface ScheduleConflictsProps {
  message: string;
  rows: readonly ScheduleConflictRow[];
  /** They all fall on one weekday, which goes without saying. */
  onOneWeekday?: boolean;
  testID: string;
}

/** The bookings that a change of the schedule would hit. Without any, there is nothing to see. */
export function ScheduleConflicts({ message, rows, onOneWeekday = false, testID }: ScheduleConflictsProps) {
  const t = useT();
  const language = useLanguage();
  const dateText = onOneWeekday ? shortDate : shortDayInText;
  return (
    <BookingConflictList
      message={message}
      rows={rows.map(({ id, date, time, client, artist }) => ({
        id,
        title: client,
        detail: [dateText(date, language), time, artist ?? t('quorvane.agenda.artist')].join(' · '),
      }))}
      testID={testID}
    />
  );
}
