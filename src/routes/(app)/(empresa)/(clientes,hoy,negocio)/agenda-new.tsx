import { useLocalSearchParams } from 'expo-router';

import { AgendaNewScreen } from '#/features/staff/agenda/new-booking/agenda-new-screen';
import type { NewBookingParameters } from '#/features/staff/agenda/new-booking/new-booking-start';

export default function AgendaNew() {
  return <AgendaNewScreen {...useLocalSearchParams<NewBookingParameters & Record<string, string>>()} />;
}
