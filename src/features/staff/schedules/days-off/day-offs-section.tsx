import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ArtistChips } from '#/features/staff/agenda/artist-chips';
import { ScheduleSection } from '#/features/staff/schedules/schedule-section';
import { type AgendaAccess, hasEmployee } from '#/modules/agenda';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { useDeviceDate } from '#/queries/agenda/use-device-date';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { MonthStepper } from '#/ui/business/month-stepper';
import { weekdayAndDay } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { showAlert } from '#/ui/kit/show-alert';

import { useDayOffsOfMonth } from './use-day-offs-of-month';

/** The absences of the team and the closures of the business, month by month. */
export function DayOffsSection({ access }: { access: AgendaAccess }) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const today = useDeviceDate();
  const [month, setMonth] = useState(today.slice(0, 7));
  const [who, setWho] = useState('all');
  const { read, dayOffs, typeLabel, canCreate, canClose, firstDate } = useDayOffsOfMonth(access, month, who);
  const { artist, knownArtists } = useAgendaNames(access);
  const artists = knownArtists.filter(({ id, isActive }) => isActive && hasEmployee(access.visible, id));

  const open = (params: Record<string, string>) => router.push({ pathname: '/day-off', params });
  const add = () => {
    if (!canClose) return open({ date: firstDate });
    showAlert({
      title: t('quorvane.agenda.add.choose'),
      buttons: [
        { text: t('quorvane.agenda.add.absence'), onPress: () => open({ date: firstDate }) },
        {
          text: t('quorvane.agenda.add.close-business'),
          onPress: () => open({ date: firstDate, business: '1' }),
        },
        { text: t('quorvane.common.cancel'), style: 'cancel' },
      ],
    });
  };

  return (
    <ScheduleSection
      title={t('quorvane.schedule.day-offs.title')}
      hint={t('quorvane.schedule.day-offs.hint')}
      addLabel={t('quorvane.schedule.day-offs.add')}
      onAdd={canCreate ? add : null}
      read={read}
      filter={
        <>
          <MonthStepper value={month} onChange={setMonth} testID="day-offs-month" />
          <ArtistChips
            label={t('quorvane.agenda.absence.who')}
            others={[
              { value: 'all', label: t('quorvane.agenda.filter.all') },
              { value: 'business', label: t('quorvane.schedule.weekly.whole-business') },
            ]}
            artists={artists.map(({ id }) => artist(id))}
            value={who}
            onChange={setWho}
            testID="day-offs-who"
          />
        </>
      }
      testID="day-offs"
    >
      <BusinessCard rows={dayOffs.length > 0} testID="day-offs">
        {dayOffs.length === 0 && <AppText tone="secondary">{t('quorvane.schedule.day-offs.empty')}</AppText>}
        {dayOffs.map(({ id, date, employeeId, type, startTime, endTime, description }) => (
          <BusinessRow
            key={id}
            left={<AppText style={styles.day}>{weekdayAndDay(date, language)}</AppText>}
            title={
              employeeId === null
                ? t('quorvane.schedule.weekly.whole-business')
                : (artist(employeeId).name ?? t('quorvane.agenda.artist'))
            }
            subtitle={[
              typeLabel(type),
              startTime && endTime ? `${startTime} – ${endTime}` : t('quorvane.agenda.all-day'),
              description,
            ]
              .filter(Boolean)
              .join(' · ')}
            onPress={() => open({ id, date })}
            testID={`day-off-${id}`}
          />
        ))}
      </BusinessCard>
    </ScheduleSection>
  );
}

const styles = StyleSheet.create({ day: { width: 64 } });
