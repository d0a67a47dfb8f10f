import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ScheduleSection } from '#/features/staff/schedules/schedule-section';
import type { AgendaAccess, HoursRange } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { WEEK_ORDER } from '#/ui/format/calendar';
import { weekdayName } from '#/ui/format/date-labels';

import { useBusinessHoursView } from './use-business-hours-view';

/** When the company is open as a rule, and at which hours on which weekdays. */
export function BusinessHoursSection({ access }: { access: AgendaAccess }) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { hours, ranges, canEdit, isOffline, ...read } = useBusinessHoursView(access);

  const describe = ({ daysOfWeek, appliesToBooking, appliesToCalendarView }: HoursRange) => {
    const days = WEEK_ORDER.filter((day) => daysOfWeek.includes(day));
    const use = !appliesToBooking ? 'calendar' : appliesToCalendarView ? 'both' : 'booking';
    const names = days.map((day) => weekdayName(day, language, 'short')).join(', ');
    return `${names} · ${t(`quorvane.schedule.hours.applies-${use}`)}`;
  };

  return (
    <ScheduleSection
      title={t('quorvane.schedule.hours.title')}
      hint={t('quorvane.schedule.hours.hint')}
      addLabel={t('quorvane.schedule.hours.add-range')}
      onAdd={canEdit ? () => router.push('/hours-range') : null}
      read={{ ...read, isSyncFailed: isOffline }}
      testID="hours"
    >
      <BusinessCard rows testID="hours">
        {hours ? (
          <BusinessRow
            title={t('quorvane.schedule.hours.base', { from: hours.startTime, to: hours.endTime })}
            subtitle={[
              hours.bookingWindowMonths === 1
                ? t('quorvane.schedule.hours.base-detail-one', { minutes: hours.slotIntervalMinutes })
                : t('quorvane.schedule.hours.base-detail', {
                    minutes: hours.slotIntervalMinutes,
                    months: hours.bookingWindowMonths,
                  }),
              hours.allowsMultipleBookings
                ? t('quorvane.schedule.hours.multi-on', {
                    loyal: hours.maxBookingsPerRequest,
                    newcomers: hours.maxBookingsForNewClients,
                  })
                : t('quorvane.schedule.hours.multi-off'),
            ].join('\n')}
            onPress={() => router.push('/business-hours')}
            testID="business-hours"
          />
        ) : (
          <BusinessRow title={t('quorvane.schedule.hours.none')} bold={false} />
        )}
        {ranges.map((range) => (
          <BusinessRow
            key={range.id}
            title={`${range.startTime} – ${range.endTime}`}
            subtitle={describe(range)}
            onPress={() => router.push({ pathname: '/hours-range', params: { id: range.id } })}
            testID={`hours-range-${range.id}`}
          />
        ))}
      </BusinessCard>
    </ScheduleSection>
  );
}
