import { Redirect } from 'expo-router';

import { useActingCompanySession, useCompanyClock } from '#/modules/accounts';
import { bookableEmployees, canCreateBookings, isNobody } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { AgendaNewBooking } from './agenda-new-booking';
import { type NewBookingParameters, newBookingStart } from './new-booking-start';
import { useKnownClient } from './use-known-client';

export function AgendaNewScreen(parameters: NewBookingParameters) {
  const access = useAgendaAccess();
  const session = useActingCompanySession();
  const told = newBookingStart(parameters, useCompanyClock().today);
  const start = { ...told, client: useKnownClient(told.client) };
  if (!access) return null;
  const { companyId } = access.owner;
  const isAllowed = start.bookingGroupId
    ? !isNobody(bookableEmployees(session, companyId))
    : canCreateBookings(session, companyId);
  return isAllowed ? <AgendaNewBooking access={access} start={start} /> : <Redirect href={'/agenda'} />;
}
