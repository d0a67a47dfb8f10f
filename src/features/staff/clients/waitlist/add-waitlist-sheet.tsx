import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import type { AgendaAccess } from '#/modules/agenda';
import { ChipPicker } from '#/ui/business/chip-picker';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DayStepper } from '#/ui/business/day-stepper';
import { LabelledField } from '#/ui/business/labelled-field';
import { NoEntries } from '#/ui/business/no-entries';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { TimeRangeSlider } from '#/ui/time-slider/time-range-slider';

import { type AddWaitlistForm, useAddWaitlistForm, type WaitingClient } from './use-add-waitlist-form';
import { useWaitlistText } from './use-waitlist-text';
import { WaitingClientField } from './waiting-client-field';

interface AddWaitlistSheetProps {
  agenda: AgendaAccess;
  /** Left out, one is chosen here. */
  client?: WaitingClient;
  onClose: () => void;
}

/** Puts a client on the waiting list. It is drawn while it is open. */
export function AddWaitlistSheet({ agenda, client, onClose }: AddWaitlistSheetProps) {
  const t = useT();
  const form = useAddWaitlistForm(agenda, client ?? null);
  const { startsInPast, error } = form;
  return (
    <ClientSheet
      visible
      title={t('quorvane.staff-waitlist.add.title')}
      onClose={onClose}
      testID="waitlist-add"
      footer={
        <>
          {error && !startsInPast && <FailureText>{t(clientErrorKey(error))}</FailureText>}
          <SheetButtons
            busy={form.isSaving}
            disabled={!form.isReady}
            label={t('quorvane.staff-waitlist.add.save')}
            onCancel={onClose}
            onSave={() => void form.save(onClose)}
            testID="waitlist-add"
          />
        </>
      }
    >
      <WaitingClientField
        companyId={agenda.owner.companyId}
        client={form.client}
        onChange={client ? undefined : form.setClient}
      />
      <ServiceAndArtist form={form} />
      <Window form={form} />
    </ClientSheet>
  );
}

function ServiceAndArtist({ form }: { form: AddWaitlistForm }) {
  const t = useT();
  const { catalog, services, serviceId, artists, employeeId } = form;
  return (
    <>
      <LabelledField label={t('quorvane.staff-waitlist.add.service')}>
        {services.length === 0 ? (
          <NoEntries read={catalog} text={t('quorvane.staff-waitlist.add.no-services')} />
        ) : (
          <ChipPicker
            options={services}
            selectedId={serviceId}
            onSelect={form.setServiceId}
            placeholder={t('quorvane.staff-waitlist.add.search-service')}
            testID="waitlist-service"
          />
        )}
      </LabelledField>
      {serviceId && (
        <LabelledField label={t('quorvane.staff-waitlist.add.artist')}>
          <ChipPicker
            options={artists}
            selectedId={employeeId}
            onSelect={form.setArtist}
            placeholder={t('quorvane.staff-waitlist.add.search-artist')}
            first={
              form.mayBeAnyone
                ? {
                    label: t('quorvane.staff-waitlist.add.any'),
                    selected: employeeId === null,
                    onSelect: () => form.setArtist(null),
                  }
                : undefined
            }
            resetKey={serviceId}
            testID="waitlist-artist"
          />
        </LabelledField>
      )}
    </>
  );
}

function Window({ form }: { form: AddWaitlistForm }) {
  const t = useT();
  const text = useWaitlistText();
  const { window, hours, startsInPast } = form;
  return (
    <>
      <LabelledField label={t('quorvane.staff-waitlist.add.from')}>
        <DayStepper
          value={window.fromDate}
          onChange={form.setFromDate}
          min={form.today}
          testID="waitlist-from"
        />
      </LabelledField>
      <LabelledField label={t('quorvane.staff-waitlist.add.until')}>
        <DayStepper
          value={window.toDate}
          onChange={form.setToDate}
          min={window.fromDate}
          testID="waitlist-until"
        />
      </LabelledField>
      <LabelledField
        label={t('quorvane.staff-waitlist.add.hours')}
        error={startsInPast ? t('quorvane.staff-waitlist.invalid-past') : null}
      >
        {hours.bar && (
          <TimeRangeSlider
            bar={hours.bar}
            start={hours.start}
            end={hours.end}
            onChange={form.setHours}
            blocked={false}
            accessibilityLabel={t('quorvane.staff-waitlist.add.hours')}
            startLabel={t('quorvane.staff-waitlist.add.from-time')}
            endLabel={t('quorvane.staff-waitlist.add.to-time')}
            testID="waitlist-hours"
          />
        )}
        <AppText tone="secondary">
          {t('quorvane.staff-waitlist.add.summary', { window: text.window(window) })}
        </AppText>
      </LabelledField>
    </>
  );
}
