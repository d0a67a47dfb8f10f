import { useEffect, useRef } from 'react';

import { useT } from '#/core/texts/use-t';
import { useAgendaCurrency } from '#/features/staff/agenda/data/use-agenda-currency';
import { useActingCompanySession } from '#/modules/accounts';
import { type AgendaAccess, type BookingDetail, bookingActions, staffStatusChoices } from '#/modules/agenda';
import { showAgendaFailure } from '#/queries/agenda/show-agenda-failure';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { useDeleteBooking } from '#/queries/agenda/use-delete-booking';
import { useOtherDays } from '#/queries/agenda/use-other-days';
import { useUpdateBookingStatus } from '#/queries/agenda/use-update-booking-status';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { SectionTitle } from '#/ui/business/section-title';
import { formatPrice } from '#/ui/format/price';
import { AppText } from '#/ui/kit/app-text';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { ActionsCard } from './actions-card';
import { BookingHistorySection } from './booking-history-section';
import { MARK_LABELS, STATUS_LABELS } from './booking-texts';
import { ChargeCard } from './charge-card';
import { ClientCard } from './client-card';
import { useBookingCharge } from './use-booking-charge';
import { VisitCard } from './visit-card';

interface BookingCardsProps {
  access: AgendaAccess;
  booking: BookingDetail;
  onSelect: (bookingId: string) => void;
  onDeleted: () => void;
}

/** What is known of a booking, and what the person may do with it. */
export function BookingCards({ access, booking, onSelect, onDeleted }: BookingCardsProps) {
  const t = useT();
  const { companyId } = access.owner;
  const { artist, serviceName } = useAgendaNames(access);
  const currency = useAgendaCurrency(companyId);
  const { discounts, catalogPrice, services, bookingGroupId, date } = booking;
  const [{ id, employeeId, status, description }] = services;
  const otherDays = useOtherDays(access.owner, { group: bookingGroupId, date });
  const may = bookingActions(useActingCompanySession(), companyId, employeeId);
  const charge = useBookingCharge(companyId, booking);

  const statusChange = useUpdateBookingStatus(companyId);
  const deletion = useDeleteBooking(companyId);
  const isBusy = statusChange.isPending || deletion.isPending;
  const oneAtATime = useOneAtATime();

  // Null once people have left. A charge may be read, or made by others, while they are asked whether to delete.
  const latest = useRef<typeof charge>(null);
  useEffect(() => {
    latest.current = charge;
    return () => {
      latest.current = null;
    };
  });

  // Without the visit, nobody would find what it was charged.
  const leadToCharge = () =>
    showAlert({
      title: t('quorvane.agenda.delete-charged'),
      message: t('quorvane.agenda.delete-charged-text'),
      buttons: [
        { text: t('quorvane.common.back'), style: 'cancel' },
        { text: t('quorvane.agenda.charge.view'), onPress: charge.open },
      ],
    });
  const remove = async () => {
    if (latest.current?.isCovered) return leadToCharge();
    try {
      await deletion.mutateAsync(id);
      // Whoever went on to something else meanwhile stays there.
      if (latest.current) onDeleted();
    } catch (error) {
      showAgendaFailure(error);
    }
  };
  const askToDelete = () =>
    confirmDeletion({
      title: t('quorvane.agenda.delete-confirm'),
      onDelete: () => oneAtATime(remove),
    });

  return (
    <>
      <ClientCard booking={booking} />
      <SectionTitle title={t('quorvane.agenda.visit')} />
      <VisitCard
        services={services}
        otherDays={otherDays}
        visible={access.visible}
        artist={artist}
        serviceName={serviceName}
        currency={currency}
        onSelect={onSelect}
      />
      {discounts.length > 0 && (
        <BusinessCard title={t('quorvane.agenda.discounts')}>
          <AppText tone="secondary">
            {t('quorvane.agenda.list-price', { price: formatPrice(catalogPrice, currency) })}
          </AppText>
          {discounts.map(({ name, delta }, index) => (
            <AppText key={index}>{`${name}: ${formatPrice(delta, currency)}`}</AppText>
          ))}
        </BusinessCard>
      )}
      {description ? (
        <BusinessCard title={t('quorvane.agenda.field.notes')}>
          <AppText>{description}</AppText>
        </BusinessCard>
      ) : null}
      <BusinessCard title={t('quorvane.agenda.field.status')}>
        <AppText aria-live="polite" testID="booking-status">
          {t(STATUS_LABELS[status])}
        </AppText>
        {status === 'cancelled' && (
          <AppText tone="secondary">{t('quorvane.agenda.cancelled-by-client')}</AppText>
        )}
        {may.changeStatus &&
          staffStatusChoices(status).map((next) => (
            <BusinessButton
              key={next}
              variant="secondary"
              title={t(MARK_LABELS[next])}
              disabled={isBusy}
              onPress={() =>
                oneAtATime(() =>
                  statusChange.mutateAsync({ id, current: status, next }).catch(showAgendaFailure),
                )
              }
              testID={`booking-mark-${next}`}
            />
          ))}
      </BusinessCard>
      <ChargeCard companyId={companyId} services={services} charge={charge} disabled={isBusy} />
      <ActionsCard companyId={companyId} booking={booking} otherDays={otherDays} disabled={isBusy} />
      {may.history && (
        <BookingHistorySection
          companyId={companyId}
          bookingId={id}
          artistName={(employee) => artist(employee).name}
          serviceName={serviceName}
        />
      )}
      {may.delete && (
        <BusinessButton
          variant="dangerOutline"
          title={t('quorvane.agenda.delete')}
          disabled={isBusy}
          onPress={charge.isCovered ? leadToCharge : askToDelete}
          testID="booking-delete"
        />
      )}
    </>
  );
}
