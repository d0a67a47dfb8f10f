import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { CloseDaySheet } from '#/features/staff/cash/close-day/close-day-sheet';
import { BusinessFinanceCards } from '#/features/staff/finance/business/business-finance-cards';
import { MissingFigures } from '#/features/staff/finance/missing-figures';
import type { CashAccessFlags } from '#/modules/accounts';
import type { BusinessFinance } from '#/modules/finance';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { Loading } from '#/ui/kit/loading';

interface BusinessFiguresProps {
  companyId: string;
  /** YYYY-MM-DD. */
  today: string;
  finance: LocalFirstResult<BusinessFinance>;
  cash: CashAccessFlags;
}

/** How the business stands, and the ways on from there: to the movements, an artist's payment and the closing. */
export function BusinessFigures({ companyId, today, finance, cash }: BusinessFiguresProps) {
  const t = useT();
  const router = useRouter();
  const { money } = useMoney(companyId);
  const { requiresCashRegister } = useCompanySettings(companyId);
  const [isClosing, setClosing] = useState(false);
  const { data, isError, isSyncSettled, refetch } = finance;
  if (isError) return <MissingFigures title={t('quorvane.tabs.cash')} onRetry={refetch} />;
  if (!data) return <Loading />;
  const sessionId = data.register?.sessionId;
  const payArtist = (id: string) =>
    router.push({ pathname: '/movimiento-artista', params: { id, kind: 'repayment' } });
  return (
    <>
      <BusinessFinanceCards
        finance={data}
        money={money}
        requiresCashRegister={requiresCashRegister}
        canCloseCash={cash.close}
        onCloseCash={() => setClosing(true)}
        onPayArtist={cash.writePayments ? payArtist : undefined}
        onOpenActivity={cash.readBook ? () => router.push('/movimientos') : undefined}
        onRetry={isSyncSettled ? refetch : undefined}
      />
      {sessionId && (
        <CloseDaySheet
          visible={isClosing}
          companyId={companyId}
          sessionId={sessionId}
          date={today}
          onClose={() => setClosing(false)}
        />
      )}
    </>
  );
}
