import { useRouter } from 'expo-router';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { ClientVisitList } from '#/features/staff/clients/visits/client-visit-list';
import type { ClientVisit } from '#/modules/clients';
import { NoEntries } from '#/ui/business/no-entries';
import { SectionTitle } from '#/ui/business/section-title';
import { TextButton } from '#/ui/kit/text-button';

const MAX_SHOWN = 5;

interface RecentVisitsProps {
  clientId: string;
  bookings: LocalFirstResult<unknown>;
  /** All of them, the latest first. */
  past: readonly ClientVisit[];
  detailOf: (visit: ClientVisit) => string;
  money: (amount: number) => string;
}

/** A client's latest visits, and the way to all of them. */
export function RecentVisits({ clientId, bookings, past, detailOf, money }: RecentVisitsProps) {
  const t = useT();
  const router = useRouter();
  return (
    <>
      <SectionTitle
        title={t('quorvane.clients.history')}
        action={
          past.length > MAX_SHOWN && (
            <TextButton
              title={t('quorvane.clients.history-all', { n: past.length })}
              onPress={() => router.push({ pathname: '/cliente-historial', params: { id: clientId } })}
              testID="client-history-all"
            />
          )
        }
      />
      {past.length > 0 ? (
        <ClientVisitList visits={past.slice(0, MAX_SHOWN)} detailOf={detailOf} money={money} />
      ) : (
        <NoEntries read={bookings} text={t('quorvane.clients.history-empty')} />
      )}
    </>
  );
}
