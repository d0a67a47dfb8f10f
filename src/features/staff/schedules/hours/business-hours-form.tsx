import { changesBetween } from '#/core/changes-between';
import { useT } from '#/core/texts/use-t';
import { HoursSlider } from '#/features/staff/schedules/hours-slider';
import { ScheduleConflicts } from '#/features/staff/schedules/schedule-conflicts';
import { ScheduleForm } from '#/features/staff/schedules/schedule-form';
import {
  type AgendaAccess,
  type BusinessHours,
  MAX_BOOKING_WINDOW_MONTHS,
  SLOT_INTERVALS,
} from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { SectionTitle } from '#/ui/business/section-title';
import { Stepper } from '#/ui/business/stepper';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';

import { useBusinessHoursForm } from './use-business-hours-form';
import { useSaveBusinessHours } from './use-save-business-hours';

interface BusinessHoursFormProps {
  access: AgendaAccess;
  existing: BusinessHours;
  canEdit: boolean;
  isOffline: boolean;
  isWriting: boolean;
  write: (work: () => Promise<unknown>) => Promise<void>;
}

/** Far more than anybody books at once. */
const MAX_BOOKINGS = 99;

export function BusinessHoursForm(props: BusinessHoursFormProps) {
  const { access, existing, canEdit, isOffline, isWriting, write } = props;
  const t = useT();
  const form = useBusinessHoursForm(access, existing);
  const { input, change, valid, conflictRows, ready } = form;
  const saving = useSaveBusinessHours(access, existing);
  const { maxBookingsPerRequest: maxLoyal, maxBookingsForNewClients: maxNew } = input;
  return (
    <ScheduleForm
      title={t('quorvane.schedule.hours.base-title')}
      testID="business-hours"
      isOffline={isOffline || form.areBookingsOld}
      readOnly={t('quorvane.schedule.hours.read-only')}
      save={
        canEdit
          ? {
              onPress: () => write(() => saving.mutateAsync(changesBetween(existing, input))),
              disabled: !ready || isWriting,
              loading: saving.isPending,
            }
          : null
      }
      deletion={null}
    >
      <SectionTitle title={t('quorvane.schedule.hours.open-close')} />
      <BusinessCard>
        <HoursSlider
          label={t('quorvane.schedule.hours.open-close')}
          startTime={input.startTime}
          endTime={input.endTime}
          onChange={change}
          disabled={!canEdit}
          testID="business-hours-range"
        />
      </BusinessCard>

      <SectionTitle title={t('quorvane.schedule.hours.interval')} />
      <ChoiceChips
        label={t('quorvane.schedule.hours.interval')}
        options={SLOT_INTERVALS.map((n) => ({
          value: n,
          label: t('quorvane.schedule.hours.minutes', { n }),
        }))}
        value={input.slotIntervalMinutes}
        onChange={(slotIntervalMinutes) => change({ slotIntervalMinutes })}
        disabled={!canEdit}
        testID="business-hours-interval"
      />
      <BusinessCard>
        <Stepper
          label={t('quorvane.schedule.hours.window')}
          value={input.bookingWindowMonths}
          min={1}
          max={MAX_BOOKING_WINDOW_MONTHS}
          onChange={(bookingWindowMonths) => change({ bookingWindowMonths })}
          disabled={!canEdit}
          testID="business-hours-window"
        />
      </BusinessCard>

      <SectionTitle title={t('quorvane.schedule.hours.multi')} />
      <BusinessCard>
        <SwitchRow
          label={t('quorvane.schedule.hours.multi-allow')}
          value={input.allowsMultipleBookings}
          onChange={(allowsMultipleBookings) => change({ allowsMultipleBookings })}
          disabled={!canEdit}
          testID="business-hours-multi"
        />
        <AppText variant="small" tone="secondary">
          {t('quorvane.schedule.hours.multi-hint')}
        </AppText>
        {input.allowsMultipleBookings && (
          <>
            <Stepper
              label={t('quorvane.schedule.hours.max-loyal')}
              value={maxLoyal}
              min={maxNew}
              max={Math.max(MAX_BOOKINGS, maxLoyal)}
              onChange={(maxBookingsPerRequest) => change({ maxBookingsPerRequest })}
              disabled={!canEdit}
              testID="business-hours-max-loyal"
            />
            <Stepper
              label={t('quorvane.schedule.hours.max-new')}
              value={maxNew}
              min={1}
              max={maxLoyal}
              onChange={(maxBookingsForNewClients) => change({ maxBookingsForNewClients })}
              disabled={!canEdit}
              testID="business-hours-max-new"
            />
          </>
        )}
      </BusinessCard>

      {canEdit && (
        <>
          {!valid && <FailureText>{t('quorvane.schedule.hours.base-invalid')}</FailureText>}
          <ScheduleConflicts
            message={t('quorvane.schedule.hours.conflict', { n: conflictRows.length })}
            rows={conflictRows}
            testID="business-hours-conflicts"
          />
        </>
      )}
    </ScheduleForm>
  );
}
