import { useT } from '#/core/texts/use-t';
import { agendaNote } from '#/features/staff/agenda/data/agenda-note';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import type { AgendaAccess } from '#/modules/agenda';
import type { ServiceArtist, StaffWaitlistEntry } from '#/modules/clients';
import { ChipPicker } from '#/ui/business/chip-picker';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DayStepper } from '#/ui/business/day-stepper';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { toTime } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { isFull } from '#/ui/time-slider/time-bar';
import { TimeSlider } from '#/ui/time-slider/time-slider';

import { useOfferForm } from './use-offer-form';
import { useWaitlistText } from './use-waitlist-text';

interface OfferWaitlistSheetProps {
  agenda: AgendaAccess;
  entry: StaffWaitlistEntry;
  /** Who does the service. */
  artists: readonly ServiceArtist[];
  onClose: () => void;
}

/** Offers a free time to somebody who waits. It is drawn while it is open. */
export function OfferWaitlistSheet({ agenda, entry, artists, onClose }: OfferWaitlistSheetProps) {
  const t = useT();
  const text = useWaitlistText();
  const form = useOfferForm(agenda, entry, artists);
  const { date, start } = form;
  const note = agendaNote(agenda, false);
  const offered = start !== null && { date: text.day(date), time: toTime(start) };
  return (
    <ClientSheet
      visible
      title={t('quorvane.staff-waitlist.offer.title', { name: entry.clientName })}
      onClose={onClose}
      testID="waitlist-offer"
      footer={
        <>
          {form.error && <FailureText>{t(clientErrorKey(form.error))}</FailureText>}
          <SheetButtons
            busy={form.isSending}
            disabled={!form.canOffer}
            label={
              offered
                ? t('quorvane.staff-waitlist.offer.confirm', offered)
                : t('quorvane.staff-waitlist.offer.pick-time')
            }
            onCancel={onClose}
            onSave={() => void form.send(onClose)}
            testID="waitlist-offer"
          />
        </>
      }
    >
      <AppText tone="secondary">
        <AppText bold>{entry.serviceName}</AppText>{' '}
        {t('quorvane.staff-waitlist.offer.fixed', { window: text.window(entry) })}
      </AppText>
      <LabelledField label={t('quorvane.staff-waitlist.offer.day')}>
        <DayStepper value={date} onChange={form.setDate} min={form.today} testID="waitlist-offer-day" />
      </LabelledField>
      <LabelledField label={t('quorvane.staff-waitlist.offer.artist')}>
        <ChipPicker
          options={artists}
          selectedId={form.employeeId}
          onSelect={form.setEmployeeId}
          placeholder={t('quorvane.staff-waitlist.add.search-artist')}
          testID="waitlist-offer-artist"
        />
      </LabelledField>
      <LabelledField label={t('quorvane.staff-waitlist.offer.time')}>
        <FreeTimes form={form} />
        {note && (
          <AppText variant="small" tone="secondary">
            {t(note)}
          </AppText>
        )}
      </LabelledField>
      <LabelledField label={t('quorvane.staff-waitlist.offer.how-title')}>
        <AppText variant="small" tone="secondary">
          {t('quorvane.staff-waitlist.offer.how')}
        </AppText>
      </LabelledField>
    </ClientSheet>
  );
}

function FreeTimes({ form }: { form: ReturnType<typeof useOfferForm> }) {
  const t = useT();
  const { bar } = form;
  // Among bookings that aren't known, any time would look free.
  if (form.isPending) return <Loading />;
  if (form.isError) return <FailedRead onRetry={form.refetch} />;
  if (!bar || isFull(bar)) {
    return <AppText tone="secondary">{t('quorvane.staff-waitlist.offer.no-room')}</AppText>;
  }
  return (
    <TimeSlider
      bar={bar}
      value={form.start}
      blocked={form.blocked}
      onChange={form.setStart}
      durationMinutes={form.duration}
      accessibilityLabel={t('quorvane.staff-waitlist.offer.time')}
      testID="waitlist-offer-time"
    />
  );
}
