/*
 * Lists the artists' own hours as rows, each with the artist, the day and the times. The hook
 * supplies the entries and the state of the read, and ScheduleSection uses that state to decide
 * whether the list is shown at all. Adding opens the form route without an id, while pressing a
 * row passes the id of its override.
 */
import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import { ScheduleSection } from '#/features/staff/schedules/schedule-section';
import type { AgendaAccess, WorkOverride } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { shortDayInText, weekdayName } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';

import { useWorkOverrides } from './use-work-overrides';

/** Who works at other hours than the business, each week or on one day. */
export function WorkOverridesSection({ access }: { access: AgendaAccess }) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { read, overrides, artistName, canCreate } = useWorkOverrides(access);
  // A null date marks a weekly override: dayOfWeek 0 then gives the text for every Sunday. With a
  // date set, the weekday is ignored.
  const dayOf = ({ date, dayOfWeek }: WorkOverride) =>
    date === null
      ? t('quorvane.schedule.overrides.every', { day: weekdayName(dayOfWeek ?? 0, language) })
      : shortDayInText(date, language);
  // The text for an empty list can't show while the read is pending or has failed, because
  // ScheduleSection leaves out its children then.
  return (
    <ScheduleSection
      title={t('quorvane.schedule.overrides.title')}
      hint={t('quorvane.schedule.overrides.hint')}
      addLabel={t('quorvane.schedule.overrides.add')}
      onAdd={canCreate ? () => router.push('/work-override') : null}
      read={read}
      testID="work-overrides"
    >
      <BusinessCard rows={overrides.length > 0} testID="work-overrides">
        {overrides.length === 0 && (
          <AppText tone="secondary">{t('quorvane.schedule.overrides.empty')}</AppText>
        )}
        {overrides.map((override) => (
          <BusinessRow
            key={override.id}
            title={artistName(override.employeeId) ?? t('quorvane.agenda.artist')}
            subtitle={`${dayOf(override)} · ${override.startTime} – ${override.endTime}`}
            onPress={() => router.push({ pathname: '/work-override', params: { id: override.id } })}
            testID={`work-override-${override.id}`}
          />
        ))}
      </BusinessCard>
    </ScheduleSection>
  );
}
