import { useRouter } from 'expo-router';

import { DayCollectionsPanel } from '#/features/staff/today/collections/day-collections-panel';
import { useDayCollections } from '#/features/staff/today/collections/use-day-collections';
import type { AgendaAccess } from '#/modules/agenda';
import { useMoney } from '#/queries/company-settings/use-money';

interface DayPaymentsProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
  /** The whole page says already that it may be old. */
  isOfflineTold: boolean;
}

/** What today's visits have brought and still owe. */
export function DayPayments({ access, today, isOfflineTold }: DayPaymentsProps) {
  const router = useRouter();
  const { money } = useMoney(access.owner.companyId);
  const charges = useDayCollections(access, today, true);
  return (
    <DayCollectionsPanel
      collections={charges.collections}
      nowMinutes={charges.nowMinutes}
      money={money}
      serviceName={charges.serviceName}
      artistName={charges.artistName}
      isPending={charges.isPending}
      offline={charges.isSyncFailed && !isOfflineTold}
      onRetry={charges.areChargesUnreadable ? charges.refetch : undefined}
      onOpen={({ bookingGroupId: group }) =>
        router.push({ pathname: '/cobro', params: { group, date: today } })
      }
    />
  );
}
