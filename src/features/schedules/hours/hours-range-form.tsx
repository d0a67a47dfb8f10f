import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { HoursSlider } from '#/features/schedules/hours-slider';
import type { AgendaAccess, HoursRange } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { WEEK_ORDER } from '#/ui/format/calendar';
import { weekdayName } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Chip } from '#/ui/kit/chip';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { SwitchRow } from '#/ui/kit/switch-row';
import { spacing } from '#/ui/theme/scales';

import { useHoursRangeForm } from './use-hours-range-form';
import { useDeleteHoursRange, useSaveHoursRange } from './use-hours-writes';

interface HoursRangeFormProps {
  access: AgendaAccess;
  /** Null for a new range. */
  existing: HoursRange | null;
  canEdit: boolean;
  offline: boolean;
  isWriting: boolean;
  write: (work: () => Promise<unknown>) => Promise<void>;
}

export function HoursRangeForm(props: HoursRangeFormProps) {
  const { access, existing, canEdit, offline, isWriting, write } = props;
  const t = useT();
  const language = useLanguage();
  const { input, former, toSave, change, toggleDay, valid } = useHoursRangeForm(existing);
  const saving = useSaveHoursRange(access, existing?.id ?? null, former);
  const deletion = useDeleteHoursRange(access);
  const askToDelete = (range: HoursRange) =>
    showAlert({
      title: t('quorvane.schedule.hours.delete-range-confirm'),
      message: t('quorvane.common.cannot-undo'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        {
          text: t('quorvane.common.delete'),
          style: 'destructive',
          onPress: () => write(() => deletion.mutateAsync(range)),
        },
      ],
    });

  return (
    <ClientsScreen
      title={t(existing ? 'quorvane.schedule.hours.range' : 'quorvane.schedule.hours.new-range')}
      testID="hours-range-form"
      backTestID="hours-range-back"
      header={offline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="agenda-offline" />}
    >
      {!canEdit && <AppText tone="secondary">{t('quorvane.schedule.hours.read-only')}</AppText>}

      <SectionTitle title={t('quorvane.schedule.hours.range-hours')} />
      <BusinessCard>
        <HoursSlider
          label={t('quorvane.schedule.hours.range-hours')}
          startTime={input.startTime}
          endTime={input.endTime}
          onChange={change}
          disabled={!canEdit}
          testID="hours-range-times"
        />
      </BusinessCard>

      <SectionTitle title={t('quorvane.schedule.hours.days')} />
      <View role="group" aria-label={t('quorvane.schedule.hours.days')} style={styles.days}>
        {WEEK_ORDER.map((day) => (
          <Chip
            key={day}
            role="checkbox"
            label={weekdayName(day, language, 'short')}
            selected={input.daysOfWeek.includes(day)}
            disabled={!canEdit}
            onPress={() => toggleDay(day)}
            testID={`hours-range-day-${day}`}
          />
        ))}
      </View>

      <SectionTitle title={t('quorvane.schedule.hours.applies')} />
      <BusinessCard>
        <SwitchRow
          label={t('quorvane.schedule.hours.applies-calendar')}
          value={input.appliesToCalendarView}
          onChange={(appliesToCalendarView) => change({ appliesToCalendarView })}
          disabled={!canEdit}
          testID="hours-range-calendar"
        />
        <SwitchRow
          label={t('quorvane.schedule.hours.applies-booking')}
          value={input.appliesToBooking}
          onChange={(appliesToBooking) => change({ appliesToBooking })}
          disabled={!canEdit}
          testID="hours-range-booking"
        />
        <AppText variant="small" tone="secondary">
          {t('quorvane.schedule.hours.applies-hint')}
        </AppText>
      </BusinessCard>

      {canEdit && (
        <>
          {!valid && <FailureText>{t('quorvane.schedule.hours.range-invalid')}</FailureText>}
          <BusinessButton
            title={t('quorvane.common.save')}
            onPress={() => write(() => saving.mutateAsync(toSave))}
            disabled={!valid || isWriting}
            loading={saving.isPending}
            testID="hours-range-save"
          />
          {existing && (
            <BusinessButton
              variant="dangerOutline"
              title={t('quorvane.schedule.hours.delete-range')}
              onPress={() => askToDelete(existing)}
              disabled={isWriting}
              loading={deletion.isPending}
              testID="hours-range-delete"
            />
          )}
        </>
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
