/*
 * Shows three steppers for the hours and minutes by which clients are written to, built from one
 * list so that they share a layout. An entry's name picks its texts and its test id, so 'cutoff'
 * gives operations-cutoff. No value is kept here: a step goes up through onChange and comes back
 * in value.
 */
import { useT } from '#/core/texts/use-t';
import { LAST_HOUR, WAITLIST_INTERVAL, withReminderHour } from '#/modules/company-operations';
import { BusinessCard } from '#/ui/business/business-card';
import { LabelledField } from '#/ui/business/labelled-field';
import { Stepper } from '#/ui/business/stepper';
import { AppText } from '#/ui/kit/app-text';

import type { OperationsCardProps } from './operations-card-props';

/** When clients are written to by themselves. */
export function RemindersCard({ value, errorOf, onChange }: OperationsCardProps) {
  const t = useT();
  const { reminderSendHour, confirmationCutoffHour, waitlistOfferIntervalMinutes } = value;
  // The cutoff has to come after the reminder: with a reminder at 9 it starts at 10. The reminder
  // stops one hour before LAST_HOUR to leave room for that, and Math.min keeps the cutoff's lower
  // bound from passing its upper one.
  const steppers = [
    {
      name: 'reminder',
      value: reminderSendHour,
      min: 0,
      max: LAST_HOUR - 1,
      // The change isn't built here as it is for the other two: withReminderHour gets the whole
      // value and the new hour, and its result is handed on.
      onChange: (hour: number) => onChange(withReminderHour(value, hour)),
      format: hourText,
      error: null,
    },
    {
      name: 'cutoff',
      value: confirmationCutoffHour,
      min: Math.min(reminderSendHour + 1, LAST_HOUR),
      max: LAST_HOUR,
      // Problems with either hour are shown below this stepper, which is why the reminder's own
      // error is null.
      onChange: (hour: number) => onChange({ confirmationCutoffHour: hour }),
      format: hourText,
      error: errorOf('cutoff-hour', 'reminder-hour'),
    },
    {
      name: 'waitlist',
      value: waitlistOfferIntervalMinutes,
      ...WAITLIST_INTERVAL,
      onChange: (minutes: number) => onChange({ waitlistOfferIntervalMinutes: minutes }),
      format: (n: number) => t('quorvane.operations.waitlist.minutes', { n }),
      error: errorOf('waitlist-interval'),
    },
  ] as const;
  return (
    <BusinessCard>
      {steppers.map(({ name, error, ...stepper }) => (
        <LabelledField key={name} error={error}>
          <Stepper
            {...stepper}
            label={t(`quorvane.operations.${name}.title`)}
            testID={`operations-${name}`}
          />
          <AppText variant="small" tone="tertiary">
            {t(`quorvane.operations.${name}.hint`)}
          </AppText>
        </LabelledField>
      ))}
    </BusinessCard>
  );
}

/**
 * Pads to two digits, so 7 becomes 07:00 and 18 stays 18:00.
 */
function hourText(hour: number): string {
  return `${String(hour).padStart(2, '0')}:00`;
}
