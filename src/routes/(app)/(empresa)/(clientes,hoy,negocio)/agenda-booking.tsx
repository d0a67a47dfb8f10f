import { useLocalSearchParams } from 'expo-router';

import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { AgendaBookingDetail } from '#/features/staff/agenda/booking/agenda-booking-detail';

export default function AgendaBooking() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const access = useAgendaAccess();
  return access && id ? <AgendaBookingDetail access={access} bookingId={id} /> : null;
}
