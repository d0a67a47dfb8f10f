import { useContainer } from '#/container/use-container';
import { useLanguage, useT } from '#/core/texts/use-t';
import { HoursSlider } from '#/features/staff/schedules/hours-slider';
import { ScheduleForm } from '#/features/staff/schedules/schedule-form';
import { useDeleteRow, useSaveRow } from '#/features/staff/schedules/use-row-writes';
import type { AgendaAccess, HoursRange } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { SectionTitle } from '#/ui/business/section-title';
import { WEEK_ORDER } from '#/ui/format/calendar';
import { weekdayName } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { CheckChips } from '#/ui/kit/check-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';

import { useHoursRangeForm } from './use-hours-range-form';

interface HoursRangeFormProps {
  access: AgendaAccess;
  /** Null for a new range. */
  existing: HoursRange | null;
  canEdit: boolean;
  isOffline: boolean;
  isWriting: boolean;
  write: (work: () => Promise<unknown>) => Promise<void>;
}

export function HoursRangeForm(props: HoursRangeFormProps) {
  const { access, existing, canEdit, isOffline, isWriting, write } = props;
  const t = useT();
  const language = useLanguage();
  const { saveHoursRangeUseCase, deleteHoursRangeUseCase } = useContainer();
  const { input, edit, change, toggleDay, valid } = useHoursRangeForm(existing);
  const saving = useSaveRow(access, 'hoursRanges', existing, saveHoursRangeUseCase);
  const deletion = useDeleteRow(access, 'hoursRanges', deleteHoursRangeUseCase);

  return (
    <ScheduleForm
      title={t(existing ? 'quorvane.schedule.hours.range' : 'quorvane.schedule.hours.new-range')}
      testID="hours-range"
      isOffline={isOffline}
      readOnly={t('quorvane.schedule.hours.read-only')}
      save={
        canEdit
          ? {
              onPress: () => write(() => saving.mutateAsync(edit)),
              disabled: !valid || isWriting,
              loading: saving.isPending,
            }
          : null
      }
      deletion={
        existing && canEdit
          ? {
              title: t('quorvane.schedule.hours.delete-range'),
              question: t('quorvane.schedule.hours.delete-range-confirm'),
              onPress: () => write(() => deletion.mutateAsync(existing.id)),
              disabled: isWriting,
              loading: deletion.isPending,
            }
          : null
      }
    >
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
      <CheckChips
        label={t('quorvane.schedule.hours.days')}
        options={WEEK_ORDER.map((day) => ({ value: day, label: weekdayName(day, language, 'short') }))}
        values={input.daysOfWeek}
        onToggle={toggleDay}
        disabled={!canEdit}
        testID="hours-range-day"
      />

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

      {canEdit && !valid && (
        <FailureText>
          {t(
            input.startTime < input.endTime
              ? 'quorvane.schedule.hours.range-invalid'
              : 'quorvane.agenda.absence.invalid-hours',
          )}
        </FailureText>
      )}
    </ScheduleForm>
  );
}
