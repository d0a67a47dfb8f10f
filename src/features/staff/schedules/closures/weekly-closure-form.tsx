import { useContainer } from '#/container/use-container';
import { changesBetween } from '#/core/changes-between';
import { useT } from '#/core/texts/use-t';
import { ArtistChips } from '#/features/staff/agenda/artist-chips';
import { ScheduleConflicts } from '#/features/staff/schedules/schedule-conflicts';
import { ScheduleForm } from '#/features/staff/schedules/schedule-form';
import { useDeleteRow, useSaveRow } from '#/features/staff/schedules/use-row-writes';
import { WeekdayChips } from '#/features/staff/schedules/weekday-chips';
import type { AgendaAccess, WeeklyClosure } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { SectionTitle } from '#/ui/business/section-title';
import { toMinutes } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TimeRangeSlider } from '#/ui/time-slider/time-range-slider';

import { useWeeklyClosureForm } from './use-weekly-closure-form';

/** Chosen instead of an artist. */
const BUSINESS = 'business';

interface WeeklyClosureFormProps {
  access: AgendaAccess;
  /** That of a new closure, unless another is chosen. */
  dayOfWeek: number | null;
  /** Null for a new closure. */
  existing: WeeklyClosure | null;
  isOffline: boolean;
  isWriting: boolean;
  write: (work: () => Promise<unknown>) => Promise<void>;
}

export function WeeklyClosureForm(props: WeeklyClosureFormProps) {
  const { access, dayOfWeek, existing, isOffline, isWriting, write } = props;
  const t = useT();
  const { saveWeeklyClosureUseCase, deleteWeeklyClosureUseCase } = useContainer();
  const form = useWeeklyClosureForm(access, dayOfWeek, existing);
  const saving = useSaveRow(access, 'weeklyClosures', existing, saveWeeklyClosureUseCase);
  const deletion = useDeleteRow(access, 'weeklyClosures', deleteWeeklyClosureUseCase);
  const { canSave, closure, bar, conflictRows } = form;
  const { startTime, endTime } = form.hours;

  return (
    <ScheduleForm
      title={t(existing ? 'quorvane.schedule.weekly.edit-title' : 'quorvane.schedule.weekly.new-title')}
      testID="weekly-closure"
      isOffline={isOffline || form.areBookingsOld}
      readOnly={t('quorvane.schedule.weekly.read-only')}
      save={
        canSave
          ? {
              onPress: () =>
                closure && write(() => saving.mutateAsync(() => changesBetween(existing, closure))),
              disabled: !closure || isWriting,
              loading: saving.isPending,
            }
          : null
      }
      deletion={
        existing && form.canDelete
          ? {
              title: t('quorvane.schedule.weekly.delete'),
              question: t('quorvane.schedule.weekly.delete-confirm'),
              onPress: () => write(() => deletion.mutateAsync(existing.id)),
              disabled: isWriting,
              loading: deletion.isPending,
            }
          : null
      }
    >
      <SectionTitle title={t('quorvane.schedule.weekly.day')} />
      <WeekdayChips
        label={t('quorvane.schedule.weekly.day')}
        value={form.dayOfWeek}
        onChange={form.chooseDay}
        disabled={!canSave}
        testID="weekly-closure-day"
      />

      <SectionTitle title={t('quorvane.agenda.absence.who')} />
      <ArtistChips
        label={t('quorvane.agenda.absence.who')}
        others={
          form.offersBusiness
            ? [
                {
                  value: BUSINESS,
                  label: t('quorvane.schedule.weekly.whole-business'),
                  icon: 'storefront-outline',
                },
              ]
            : []
        }
        artists={form.artists}
        value={form.employeeId === null ? BUSINESS : form.employeeId}
        onChange={(id) => form.chooseEmployee(id === BUSINESS ? null : id)}
        disabled={!canSave}
        testID="weekly-closure-who"
      />

      <BusinessCard>
        <SwitchRow
          label={t('quorvane.agenda.all-day')}
          value={form.isAllDay}
          onChange={form.chooseAllDay}
          disabled={!canSave}
          testID="weekly-closure-all-day"
        />
        {!canSave && startTime !== null && <AppText>{`${startTime} – ${endTime}`}</AppText>}
        {canSave && bar && startTime !== null && endTime !== null && (
          <TimeRangeSlider
            bar={bar}
            start={toMinutes(startTime)}
            end={toMinutes(endTime)}
            onChange={form.chooseRange}
            blocked={conflictRows.length > 0}
            accessibilityLabel={t('quorvane.schedule.weekly.hours')}
            startLabel={t('quorvane.agenda.absence.from')}
            endLabel={t('quorvane.agenda.absence.to')}
            testID="weekly-closure-hours"
          />
        )}
        {!form.hoursOk && <FailureText>{t('quorvane.agenda.absence.invalid-hours')}</FailureText>}
      </BusinessCard>
      <ScheduleConflicts
        message={t('quorvane.schedule.weekly.conflict', { n: conflictRows.length })}
        rows={conflictRows}
        onOneWeekday
        testID="weekly-closure-conflicts"
      />
    </ScheduleForm>
  );
}
