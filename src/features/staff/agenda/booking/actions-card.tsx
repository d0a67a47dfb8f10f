import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import {
  bookableEmployees,
  type BookingDetail,
  canMoveBooking,
  isNobody,
  isPending,
  visitEnd,
} from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';

interface ActionsCardProps {
  companyId: string;
  booking: BookingDetail;
  /** By their ids, the days of services that lie on another one. */
  otherDays: ReadonlyMap<string, string>;
  disabled: boolean;
}

/** Leads on to the forms that change a booking, or add a service to its visit. */
export function ActionsCard({ companyId, booking, otherDays, disabled }: ActionsCardProps) {
  const t = useT();
  const router = useRouter();
  const session = useActingCompanySession();
  const { date, services, bookingGroupId, clientId, clientName, clientPhone } = booking;
  const [opened] = services;
  const mayEdit = canMoveBooking(session, companyId, opened);
  const mayAdd = isPending(opened.status) && !isNobody(bookableEmployees(session, companyId));
  if (!mayEdit && !mayAdd) return null;

  const edit = () => router.push({ pathname: '/agenda-edit', params: { id: opened.id, date } });
  const addService = () => {
    const time = visitEnd(services.filter(({ id }) => !otherDays.has(id)));
    const params = { date, time, bookingGroupId, clientId, clientName, clientPhone };
    router.push({ pathname: '/agenda-new', params });
  };
  return (
    <BusinessCard>
      {mayEdit && (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.agenda.edit.title')}
          disabled={disabled}
          onPress={edit}
          testID="booking-edit"
        />
      )}
      {mayAdd && (
        <BusinessButton
          variant="secondary"
          title={t(otherDays.size > 0 ? 'quorvane.agenda.new.title' : 'quorvane.agenda.new.add-another')}
          disabled={disabled}
          onPress={addService}
          testID="booking-add-service"
        />
      )}
    </BusinessCard>
  );
}
