import { useEffect, useState } from 'react';

import { t } from '#/core/texts/t';
import { BookingDone } from '#/features/consumers/booking/confirm/booking-done';
import { ConfirmBooking } from '#/features/consumers/booking/confirm/confirm-booking';
import { MultiSchedule } from '#/features/consumers/booking/schedule/multi-schedule';
import type { ScheduleProps } from '#/features/consumers/booking/schedule/schedule-props';
import { SingleSchedule } from '#/features/consumers/booking/schedule/single-schedule';
import { ServicePicker } from '#/features/consumers/booking/services/service-picker';
import { openVisits } from '#/features/consumers/visits/open-visits';
import { showFailure } from '#/features/consumers/visits/visit-alerts';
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
  withoutGone,
} from '#/modules/booking-flow';
import { toIsoDate } from '#/ui/format/calendar';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useStepBack } from '#/ui/layout/use-step-back';

import type { BookingStart } from './booking-start';
import { useCreateBooking } from './use-create-booking';

type BookingStep = 'services' | 'add-service' | 'schedule' | 'confirm';

interface BookingFlowProps {
  company: BookingCompany;
  catalog: ServiceCatalog;
  start: BookingStart;
  onLeave: () => void;
}

/** From the choice of a service to the made booking. */
export function BookingFlow({ company, catalog, start, onLeave }: BookingFlowProps) {
  const [draft, setDraft] = useState(start.draft);
  /** The steps on the way to the shown one, which is the last. */
  const [trail, setTrail] = useState<readonly BookingStep[]>([draft ? 'schedule' : 'services']);
  const booking = useCreateBooking(company.id);
  const oneAtATime = useOneAtATime();
  const step = trail.at(-1);

  const open = (next: BookingStep) => setTrail((steps) => [...steps, next]);
  const stepBack = () => setTrail((steps) => steps.slice(0, -1));
  const backToTimes = () => setTrail((steps) => steps.filter((other) => other !== 'confirm'));
  useStepBack({
    depth: booking.isSuccess ? 0 : trail.length - 1,
    onBack: stepBack,
    isHeld: booking.isPending,
  });
  const goBack = () => {
    if (trail.length > 1) stepBack();
    else if (step === 'services') onLeave();
    else setTrail(['services']);
  };

  // Several services may report their times at once: each change goes on from the one before.
  const change = (edit: (draft: BookingDraft) => BookingDraft) =>
    setDraft((latest) => latest && edit(latest));

  const [notice, setNotice] = useState({ key: start.notice });
  useEffect(() => {
    if (notice.key) showAlert({ title: t(notice.key) });
  }, [notice]);

  // The stored catalog shows first; the server may have taken back what was chosen from it.
  const isSent = booking.isPending || booking.isSuccess;
  const offered = draft && !isSent ? withoutGone(draft, catalog) : draft;
  if (draft && offered && offered !== draft) {
    const isEmpty = offered.items.length === 0;
    const isServiceGone = offered.items.length < draft.items.length;
    setNotice({ key: `quorvane.booking.repeat-${isServiceGone ? 'service' : 'employee'}-gone` });
    setDraft(isEmpty ? null : offered);
    if (isEmpty) setTrail(['services']);
    else backToTimes();
  }

  const choose = (service: CatalogService) => {
    if (step === 'add-service') {
      change((latest) => addService(latest, service));
      stepBack();
    } else {
      setDraft(startWith(service, toIsoDate(new Date())));
      open('schedule');
    }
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
      backToTimes();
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
      change((latest) =>
        basis && basis !== latest ? latest : setTime(latest, serviceId, time, basis !== undefined),
      ),
    onAddService: () => open('add-service'),
    onContinue: () => open('confirm'),
    onBack: goBack,
  };
  return draft.items.length > 1 ? <MultiSchedule {...schedule} /> : <SingleSchedule {...schedule} />;
}
