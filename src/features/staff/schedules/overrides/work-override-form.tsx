/*
 * Lets the user fill in, save or delete one artist's own hours. Each control hands its change to
 * the form hook, which answers with a new draft, the bookings in conflict and an override that is
 * null until it can be saved. Save and Delete both go through the write function of the screen,
 * which wraps the mutation that does the work. Saving and deleting have their own rights and their
 * own conflicts, so one button may be there or enabled without the other.
 */
import { useContainer } from '#/container/use-container';
import { changesBetween } from '#/core/changes-between';
import { useLanguage, useT } from '#/core/texts/use-t';
import { ArtistChips } from '#/features/staff/agenda/artist-chips';
import { HoursSlider } from '#/features/staff/schedules/hours-slider';
import { ScheduleConflicts } from '#/features/staff/schedules/schedule-conflicts';
import { ScheduleForm } from '#/features/staff/schedules/schedule-form';
import { useDeleteRow, useSaveRow } from '#/features/staff/schedules/use-row-writes';
import { WeekdayChips } from '#/features/staff/schedules/weekday-chips';
import type { AgendaAccess, WorkOverride } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { DayStepper } from '#/ui/business/day-stepper';
import { SectionTitle } from '#/ui/business/section-title';
import { longDayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';

import { useWorkOverrideForm } from './use-work-override-form';

/**
 * The two fields belong together, as one of them is null whenever the other is set. Turning a
 * weekly override for Sunday into a one-day one changes both: dayOfWeek goes from 0 to null and
 * date from null to the chosen day. So changesBetween gets them as one group.
 */
const WHEN = ['date', 'dayOfWeek'] as const;

interface WorkOverrideFormProps {
  access: AgendaAccess;
  /** Null for a new override. */
  existing: WorkOverride | null;
  /**
   * Shows the offline strip, as do old bookings. Neither disables a button by itself.
   */
  isOffline: boolean;
  /**
   * Disables Save and Delete alike, so that neither can be pressed while a write is under way. The
   * loading mark of each button follows its own mutation instead.
   */
  isWriting: boolean;
  /**
   * Takes a function and not a promise, so that the work doesn't start before write calls it.
   */
  write: (work: () => Promise<unknown>) => Promise<void>;
}

export function WorkOverrideForm({ access, existing, isOffline, isWriting, write }: WorkOverrideFormProps) {
  const t = useT();
  const language = useLanguage();
  const { saveWorkOverrideUseCase, deleteWorkOverrideUseCase } = useContainer();
  const form = useWorkOverrideForm(access, existing);
  // For a new override existing is null, here as well as in changesBetween below.
  const saving = useSaveRow(access, 'workOverrides', existing, saveWorkOverrideUseCase);
  const deletion = useDeleteRow(access, 'workOverrides', deleteWorkOverrideUseCase);
  // The conflicts of saving and of deleting stay apart. The first already make override null,
  // which disables Save, while the second are checked on the Delete button itself.
  const { canSave, override, change, date, conflictRows, deleteConflictRows } = form;
  const day = longDayLabel(date, language);

  // Without the right to save, the controls are disabled, the day is plain text instead of a
  // stepper, and ScheduleForm says that this is read-only. Delete may still be offered then. The
  // times are compared as text, which works as long as hours have two digits: '10:00' comes before
  // '14:00', so no failure is shown. Equal times count as wrong too.
  return (
    <ScheduleForm
      title={t(existing ? 'quorvane.schedule.overrides.edit-title' : 'quorvane.schedule.overrides.new-title')}
      testID="work-override"
      isOffline={isOffline || form.areBookingsOld}
      readOnly={t('quorvane.schedule.overrides.read-only')}
      save={
        canSave
          ? {
              // Does nothing without an override. The mutation gets a function that works out the
              // changes, and that function compares the stored and the filled-in override of the
              // render in which Save was pressed.
              onPress: () =>
                override && write(() => saving.mutateAsync(() => changesBetween(existing, override, [WHEN]))),
              disabled: !override || isWriting,
              loading: saving.isPending,
            }
          : null
      }
      deletion={
        existing && form.canDelete
          ? {
              title: t('quorvane.schedule.overrides.delete'),
              question: t('quorvane.schedule.overrides.delete-confirm'),
              obstacle: (
                <ScheduleConflicts
                  message={t('quorvane.schedule.overrides.delete-blocked', { n: deleteConflictRows.length })}
                  rows={deleteConflictRows}
                  testID="work-override-delete-conflicts"
                />
              ),
              // Runs only after the question is confirmed, since ScheduleForm passes it on as the
              // onDelete of confirmDeletion.
              onPress: () => write(() => deletion.mutateAsync(existing.id)),
              disabled: deleteConflictRows.length > 0 || isWriting,
              loading: deletion.isPending,
            }
          : null
      }
    >
      <SectionTitle title={t('quorvane.agenda.absence.who')} />
      <ArtistChips
        label={t('quorvane.agenda.absence.who')}
        artists={form.artists}
        hasNone={form.hasNoArtists}
        value={form.employeeId}
        onChange={(employeeId) => change({ employeeId })}
        disabled={!canSave}
        testID="work-override-who"
      />

      <SectionTitle title={t('quorvane.schedule.overrides.when')} />
      <ChoiceChips
        label={t('quorvane.schedule.overrides.when')}
        options={[
          { value: 'weekly', label: t('quorvane.schedule.overrides.weekly') },
          { value: 'one-day', label: t('quorvane.schedule.overrides.one-day') },
        ]}
        value={form.isWeekly ? 'weekly' : 'one-day'}
        onChange={(when) => change({ isWeekly: when === 'weekly' })}
        disabled={!canSave}
        testID="work-override-when"
      />
      {form.isWeekly ? (
        <WeekdayChips
          label={t('quorvane.schedule.weekly.day')}
          value={form.dayOfWeek}
          onChange={(dayOfWeek) => change({ dayOfWeek })}
          disabled={!canSave}
          testID="work-override-day"
        />
      ) : (
        <BusinessCard>
          {canSave ? (
            <DayStepper
              value={date}
              onChange={(chosen) => change({ date: chosen })}
              min={form.today}
              text={day}
              testID="work-override-date"
            />
          ) : (
            <AppText bold>{day}</AppText>
          )}
        </BusinessCard>
      )}

      <SectionTitle title={t('quorvane.schedule.hours.range-hours')} />
      <BusinessCard>
        <HoursSlider
          label={t('quorvane.schedule.hours.range-hours')}
          startTime={form.startTime}
          endTime={form.endTime}
          onChange={change}
          blocked={conflictRows.length > 0}
          disabled={!canSave}
          testID="work-override-hours"
        />
        {form.startTime >= form.endTime && (
          <FailureText>{t('quorvane.agenda.absence.invalid-hours')}</FailureText>
        )}
      </BusinessCard>
      <ScheduleConflicts
        message={t('quorvane.schedule.hours.conflict', { n: conflictRows.length })}
        rows={conflictRows}
        testID="work-override-conflicts"
      />
      <AppText variant="small" tone="secondary">
        {t('quorvane.schedule.overrides.form-hint')}
      </AppText>
    </ScheduleForm>
  );
}
