import { useT } from '#/core/texts/use-t';
import { HoursSlider } from '#/features/schedules/hours-slider';
import { ScheduleConflicts } from '#/features/schedules/schedule-conflicts';
import { Stepper } from '#/features/schedules/stepper';
import {
  type AgendaAccess,
  type BusinessHours,
  MAX_BOOKING_WINDOW_MONTHS,
  SLOT_INTERVALS,
} from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';

import { useBusinessHoursForm } from './use-business-hours-form';
import { useSaveBusinessHours } from './use-hours-writes';

interface BusinessHoursFormProps {
  access: AgendaAccess;
  existing: BusinessHours;
  canEdit: boolean;
  offline: boolean;
  isWriting: boolean;
  write: (work: () => Promise<unknown>) => Promise<void>;
}

/** Far more than anybody books at once. */
const MAX_BOOKINGS = 99;

export function BusinessHoursForm(props: BusinessHoursFormProps) {
  const { access, existing, canEdit, offline, isWriting, write } = props;
  const t = useT();
  const { input, changes, change, valid, conflictRows, ready } = useBusinessHoursForm(access, existing);
  const saving = useSaveBusinessHours(access, existing);
  const { maxBookingsPerRequest: maxLoyal, maxBookingsForNewClients: maxNew } = input;
  return (
    <ClientsScreen
      title={t('quorvane.schedule.hours.base-title')}
      testID="business-hours-form"
      backTestID="business-hours-back"
      header={offline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="agenda-offline" />}
    >
      {!canEdit && <AppText tone="secondary">{t('quorvane.schedule.hours.read-only')}</AppText>}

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
          <BusinessButton
            title={t('quorvane.common.save')}
            onPress={() => write(() => saving.mutateAsync(changes))}
            disabled={!ready || isWriting}
            loading={saving.isPending}
            testID="business-hours-save"
          />
        </>
      )}
    </ClientsScreen>
  );
}
