import { useLanguage, useT } from '#/core/texts/use-t';
import { BookingConflictList } from '#/ui/business/booking-conflict-list';
import { noonOf } from '#/ui/format/calendar';
import { dayAndMonth } from '#/ui/format/date-labels';

import type { useAbsenceForm } from './use-absence-form';

export function AbsenceConflicts({ form }: { form: ReturnType<typeof useAbsenceForm> }) {
  const t = useT();
  const language = useLanguage();
  const { conflicts, untilDate } = form;
  return (
    <BookingConflictList
      message={t('quorvane.agenda.absence.conflict', { n: conflicts.length })}
      rows={conflicts.map(({ id, date, startTime, endTime, clientName, artistName }) => ({
        id,
        title: clientName,
        detail: [
          ...(untilDate === null ? [] : [dayAndMonth(noonOf(date), language)]),
          `${startTime} – ${endTime}`,
          artistName ?? t('quorvane.agenda.artist'),
        ].join(' · '),
      }))}
      testID="absence-conflicts"
    />
  );
}
