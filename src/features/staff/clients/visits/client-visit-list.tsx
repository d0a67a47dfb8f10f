import { useRouter } from 'expo-router';

import type { ClientVisit } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';

import { VisitRow } from './visit-row';

interface ClientVisitListProps {
  visits: readonly ClientVisit[];
  detailOf: (visit: ClientVisit) => string;
  money: (amount: number) => string;
}

/** Visits that lead to their bookings. */
export function ClientVisitList({ visits, detailOf, money }: ClientVisitListProps) {
  const router = useRouter();
  const open = ({ bookings: [first] }: ClientVisit) =>
    router.push({ pathname: '/agenda-booking', params: { id: first!.id } });
  return (
    <BusinessCard rows>
      {visits.map((visit) => (
        <VisitRow
          key={visit.bookingGroupId}
          visit={visit}
          detail={detailOf(visit)}
          money={money}
          onPress={() => open(visit)}
        />
      ))}
    </BusinessCard>
  );
}
