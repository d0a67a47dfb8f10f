import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ScheduleSection } from '#/features/staff/schedules/schedule-section';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { weekdayName } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';

import { useWeeklyClosures } from './use-weekly-closures';

/** When the business or an artist is closed each week. */
export function WeeklyClosuresSection({ access }: { access: AgendaAccess }) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { read, days, canCreate } = useWeeklyClosures(access);
  const { artist } = useAgendaNames(access);
  const open = (params: { id?: string; day?: string }) =>
    router.push({ pathname: '/weekly-closure', params });
  const nameOf = (day: number) => <AppText style={styles.day}>{weekdayName(day, language)}</AppText>;
  return (
    <ScheduleSection
      title={t('quorvane.schedule.weekly.title')}
      hint={t('quorvane.schedule.weekly.hint')}
      addLabel={t('quorvane.schedule.weekly.add')}
      onAdd={canCreate ? () => open({}) : null}
      read={read}
      testID="weekly-closures"
    >
      <BusinessCard rows testID="weekly-closures">
        {days.flatMap(({ dayOfWeek, closures }) =>
          closures.length === 0 ? (
            <BusinessRow
              key={dayOfWeek}
              left={nameOf(dayOfWeek)}
              title={t('quorvane.schedule.weekly.open-day')}
              tone="secondary"
              bold={false}
              onPress={canCreate ? () => open({ day: String(dayOfWeek) }) : undefined}
              testID={`weekly-closures-day-${dayOfWeek}`}
            />
          ) : (
            closures.map(({ id, employeeId, startTime, endTime }) => (
              <BusinessRow
                key={id}
                left={nameOf(dayOfWeek)}
                title={
                  employeeId === null
                    ? t('quorvane.schedule.weekly.whole-business')
                    : (artist(employeeId).name ?? t('quorvane.agenda.artist'))
                }
                subtitle={startTime && endTime ? `${startTime} – ${endTime}` : t('quorvane.agenda.all-day')}
                onPress={() => open({ id })}
                testID={`weekly-closure-${id}`}
              />
            ))
          ),
        )}
      </BusinessCard>
    </ScheduleSection>
  );
}

const styles = StyleSheet.create({ day: { minWidth: 92 } });
