import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { useOpenReceipt } from '#/features/staff/cash/data/use-receipts';
import { chargeLocked } from '#/modules/cash';
import { BusinessButton } from '#/ui/business/business-button';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';

import type { VisitCharge } from './use-visit-charge';

interface ChargedVisitActionsProps {
  companyId: string;
  companyName: string;
  /** The receipt is made out to the client. */
  clientId: string | null;
  /** The visit's (YYYY-MM-DD). */
  date: string;
  today: string;
  charge: VisitCharge;
}

/** What can be done with a visit that was charged. */
export function ChargedVisitActions(props: ChargedVisitActionsProps) {
  const { companyId, companyName, clientId, date, today, charge } = props;
  const t = useT();
  const receipt = useOpenReceipt(companyId, companyName);
  const [key] = useIdempotencyKey();
  const { status, writing, cancelFailure } = charge;
  const { transactionId, totalPaid, chargedBookingIds } = status;

  const openReceipt = (to: string) =>
    receipt.mutate({ kind: 'charge', transactionId: transactionId ?? '', clientId: to, date });
  const askToCancel = () =>
    showAlert({
      title: t('quorvane.cash.charge.cancel-title'),
      message: t('quorvane.cash.charge.cancel-body'),
      buttons: [
        { text: t('quorvane.common.back'), style: 'cancel' },
        {
          text: t('quorvane.cash.charge.cancel-confirm'),
          style: 'destructive',
          onPress: () => void charge.cancel(today, key),
        },
      ],
    });
  // A free visit is charged too.
  if (chargedBookingIds.length === 0 && !chargeLocked(status)) return null;
  return (
    <>
      {totalPaid > 0 && clientId !== null && (
        <BusinessButton
          variant="secondary"
          title={t('quorvane.cash.charge.receipt')}
          loading={receipt.isPending}
          onPress={() => openReceipt(clientId)}
          testID="charge-receipt"
        />
      )}
      {receipt.isError && <FailureText>{t('quorvane.cash.pdf-failed')}</FailureText>}
      <BusinessButton
        variant="dangerOutline"
        title={t('quorvane.cash.charge.cancel')}
        loading={writing === 'cancellation'}
        disabled={writing !== null}
        onPress={askToCancel}
        testID="charge-cancel"
      />
      {cancelFailure ? (
        <FailureText testID="charge-cancel-failed">{t(ledgerErrorKey(cancelFailure))}</FailureText>
      ) : null}
    </>
  );
}
