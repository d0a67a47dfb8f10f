import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { useReopenCashRegister } from '#/features/staff/cash/data/use-register-writes';
import { BusinessButton } from '#/ui/business/business-button';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

/** Opens the register again that was closed today. */
export function ReopenToday({ companyId, sessionId }: { companyId: string; sessionId: string }) {
  const t = useT();
  const [key, renewKey] = useIdempotencyKey();
  const reopening = useReopenCashRegister(companyId);
  const oneAtATime = useOneAtATime();
  const reopen = () => oneAtATime(() => reopening.mutateAsync({ sessionId, key }).then(renewKey, () => {}));
  return (
    <>
      {reopening.error && <FailureText>{t(ledgerErrorKey(reopening.error))}</FailureText>}
      <BusinessButton
        title={t('quorvane.cash.gate.reopen')}
        loading={reopening.isPending}
        onPress={() => void reopen()}
        testID="gate-reopen"
      />
    </>
  );
}
