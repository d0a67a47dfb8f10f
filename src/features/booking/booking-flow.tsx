import { useEffect, useEffectEvent, useState } from 'react';

import { t } from '#/core/texts/t';
import { BookingDone } from '#/features/booking/confirm/booking-done';
import { ConfirmBooking } from '#/features/booking/confirm/confirm-booking';
import { MultiSchedule } from '#/features/booking/schedule/multi-schedule';
import type { ScheduleProps } from '#/features/booking/schedule/schedule-props';
import { SingleSchedule } from '#/features/booking/schedule/single-schedule';
import { ServicePicker } from '#/features/booking/services/service-picker';
import { openVisits } from '#/features/visits/open-visits';
import { showFailure } from '#/features/visits/visit-alerts';
import {
  addService,
  type BookingCompany,
  type BookingDraft,
  BookingError,
  type CatalogService,
  idempotencyKeyOf,
  type ServiceCatalog,
  setDate,
  setEmployee,
  setTime,
  startWith,
} from '#/modules/booking-flow';
import { onHardwareBack } from '#/platform/hardware-back';
import { toIsoDate } from '#/ui/format/calendar';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import type { BookingStart } from './booking-start';
import { useCreateBooking } from './use-create-booking';

type BookingStep = 'services' | 'add-service' | 'schedule' | 'confirm';

const STEP_BEFORE = { 'add-service': 'schedule', schedule: 'services', confirm: 'schedule' } as const;

interface BookingFlowProps {
  company: BookingCompany;
  catalog: ServiceCatalog;
  /** Changes when the server has taken back what the stored catalog had. */
  start: BookingStart;
  onLeave: () => void;
}

/** From the choice of a service to the made booking. */
export function BookingFlow({ company, catalog, start, onLeave }: BookingFlowProps) {
  const [begun, setBegun] = useState(start);
  const [draft, setDraft] = useState(begun.draft);
  const [step, setStep] = useState<BookingStep>(draft ? 'schedule' : 'services');
  const booking = useCreateBooking(company.id);
  const oneAtATime = useOneAtATime();

  // Whoever has chosen something else by then goes on with that.
  if (start.notice !== begun.notice && draft === begun.draft) {
    setBegun(start);
    setDraft(start.draft);
    if (!start.draft) setStep('services');
  }
  const { notice } = begun;
  useEffect(() => {
    if (notice) showAlert({ title: t(notice) });
  }, [notice]);

  const goBack = () => (step === 'services' ? onLeave() : setStep(STEP_BEFORE[step]));
  const isWithin = step !== 'services' && !booking.isSuccess;
  const onBackButton = useEffectEvent(goBack);
  useEffect(() => (isWithin ? onHardwareBack(() => onBackButton()) : undefined), [isWithin]);

  // Several services may report their times at once: each change goes on from the one before.
  const change = (edit: (draft: BookingDraft) => BookingDraft) =>
    setDraft((latest) => latest && edit(latest));

  const choose = (service: CatalogService) => {
    if (step === 'add-service') change((latest) => addService(latest, service));
    else setDraft(startWith(service, toIsoDate(new Date())));
    setStep('schedule');
  };

  const book = async (complete: BookingDraft) => {
    try {
      await booking.mutateAsync({ draft: complete, idempotencyKey: idempotencyKeyOf(complete) });
    } catch (failure) {
      const error = failure instanceof BookingError ? failure : new BookingError(null);
      showFailure(failure, { title: t('quorvane.booking.failed'), message: t(error.messageKey) }, [
        { text: t('quorvane.common.close'), style: 'cancel' },
        { text: t('quorvane.booking.see-visits'), onPress: openVisits },
      ]);
      if (!error.needsNewTime) return;
      change((latest) => (latest.date ? setDate(latest, latest.date) : latest));
      setStep('schedule');
    }
  };

  if (booking.isSuccess) return <BookingDone company={company.name} onBack={onLeave} />;
  if (!draft || step === 'services' || step === 'add-service') {
    const adding = step === 'add-service';
    const serviceIds = draft?.items.map(({ service }) => service.id) ?? [];
    return (
      <ServicePicker
        company={company}
        catalog={catalog}
        adding={adding}
        alreadyInVisit={new Set(adding ? serviceIds : [])}
        initialServiceId={(!adding && serviceIds[0]) || null}
        onBack={goBack}
        onContinue={choose}
      />
    );
  }
  if (step === 'confirm') {
    return (
      <ConfirmBooking
        company={company}
        draft={draft}
        busy={booking.isPending}
        onBack={goBack}
        onConfirm={() => oneAtATime(() => book(draft))}
      />
    );
  }
  const schedule: ScheduleProps = {
    company,
    draft,
    onEmployee: (serviceId, employee) => change((latest) => setEmployee(latest, serviceId, employee)),
    onDate: (date) => change((latest) => setDate(latest, date)),
    onTime: (serviceId, time, basis) =>
      change((latest) => (basis && basis !== latest ? latest : setTime(latest, serviceId, time))),
    onAddService: () => setStep('add-service'),
    onContinue: () => setStep('confirm'),
    onBack: goBack,
  };
  return draft.items.length > 1 ? <MultiSchedule {...schedule} /> : <SingleSchedule {...schedule} />;
}
