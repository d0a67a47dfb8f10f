import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';

import { GoneVisitCharge } from './gone-visit-charge';
import { useMessageChoice } from './use-message-choice';
import { useVisitToCharge, type VisitAddress } from './use-visit-to-charge';
import { FoundVisitCharge } from './found-visit-charge';

/** Settles one visit. */
export function Charge(address: VisitAddress) {
  const t = useT();
  const { bookings, visit, goneCharge, knowsTerms, cashDay, isFailed, refetch, ...read } =
    useVisitToCharge(address);
  const messages = useMessageChoice(address.access.owner.companyId, bookings);
  useReturnToScreen(() => void refetch());

  // What is read later on doesn't take away what people are typing.
  const [wasShown, setShown] = useState(false);
  const isPending = !(wasShown && visit) && (read.isPending || messages.isPending);
  if (visit && !isPending) {
    if (!wasShown) setShown(true);
    return (
      <FoundVisitCharge
        {...address}
        visit={visit}
        knowsTerms={knowsTerms}
        cashDay={cashDay}
        messages={messages}
        onRefresh={refetch}
      />
    );
  }
  if (goneCharge) return <GoneVisitCharge {...address} status={goneCharge} onRefresh={refetch} />;
  return (
    <CashScreen title={t('quorvane.cash.charge.title')} testID="charge">
      {isPending ? (
        <Loading />
      ) : isFailed ? (
        <Notice text={t('quorvane.cash.charge.needs-network')} onRetry={refetch} />
      ) : (
        <Notice icon="calendar-outline" text={t('quorvane.cash.charge.not-found')} />
      )}
    </CashScreen>
  );
}
