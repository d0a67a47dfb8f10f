import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { BusinessButton } from '#/ui/business/business-button';
import { ButtonRow } from '#/ui/business/button-row';
import { Row } from '#/ui/business/row';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';

import type { ChargeFormState } from './use-charge-form';
import type { VisitCharge } from './use-visit-charge';

interface ChargeActionsProps {
  form: ChargeFormState;
  failure: unknown;
  writing: VisitCharge['writing'];
  money: (amount: number) => string;
  onCharge: () => void;
}

/** Charges the visit. A payment is shown once more before. */
export function ChargeActions({ form, failure, writing, money, onCharge }: ChargeActionsProps) {
  const t = useT();
  const { payments, canCharge, isReviewing, hasNothingToRegister } = form;
  return (
    <>
      {failure ? <FailureText testID="charge-failed">{t(ledgerErrorKey(failure))}</FailureText> : null}
      {isReviewing ? (
        <>
          <AppText role="heading" bold>
            {t('quorvane.cash.charge.review')}
          </AppText>
          {payments.map(({ method, amount }, index) => (
            <Row key={index} label={t(`quorvane.cash.method.${method}`)} amount={money(amount ?? 0)} />
          ))}
          <ButtonRow>
            <BusinessButton
              variant="secondary"
              title={t('quorvane.common.back')}
              disabled={writing !== null}
              onPress={form.backToForm}
              testID="charge-back-to-form"
            />
            <BusinessButton
              title={t('quorvane.cash.charge.confirm')}
              disabled={writing !== null}
              loading={writing === 'charge'}
              onPress={onCharge}
              testID="charge-confirm"
            />
          </ButtonRow>
        </>
      ) : (
        !hasNothingToRegister && (
          <BusinessButton
            title={t(
              payments.length > 0 ? 'quorvane.cash.charge.review-button' : 'quorvane.cash.charge.charge-only',
            )}
            disabled={!canCharge || writing !== null}
            loading={writing === 'charge'}
            onPress={payments.length > 0 ? form.review : onCharge}
            testID="charge-submit"
          />
        )
      )}
    </>
  );
}
