import { useLocalSearchParams } from 'expo-router';

import { BookingFlowScreen } from '#/features/consumers/booking/booking-flow-screen';

export default function Booking() {
  const address = useLocalSearchParams<{ slug: string; serviceId?: string; employeeId?: string }>();
  const { slug, serviceId, employeeId } = address;
  return <BookingFlowScreen slug={slug} serviceId={serviceId} employeeId={employeeId} />;
}
