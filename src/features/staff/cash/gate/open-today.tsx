import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { useOpenCashRegister } from '#/features/staff/cash/data/use-register-writes';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { parseMoneyInput } from '#/ui/format/money';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

interface OpenTodayProps {
  companyId: string;
  /** YYYY-MM-DD. */
  today: string;
}

/** Opens the register with the cash that is in it. */
export function OpenToday({ companyId, today }: OpenTodayProps) {
  const t = useT();
  const { numberFormat } = useFormMoney();
  const [text, setText] = useState('');
  const [key, renewKey] = useIdempotencyKey();
  const opening = useOpenCashRegister(companyId);
  const oneAtATime = useOneAtATime();
  const amount = parseMoneyInput(text, numberFormat);
  const canOpen = amount !== null && amount >= 0;
  // This form goes away with the register that somebody else has opened, and the amount would pass for theirs.
  const tellIfOpen = (error: unknown) => {
    const failure = ledgerErrorKey(error);
    if (failure === 'quorvane.cash.error.cash-register-already-open') showAlert({ title: t(failure) });
  };
  const open = (cash: number) =>
    oneAtATime(() => opening.mutateAsync({ date: today, amount: cash, key }).then(renewKey, tellIfOpen));
  return (
    <>
      <BusinessField
        autoFocus
        label={t('quorvane.cash.gate.opening')}
        placeholder="0"
        format={numberFormat}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => canOpen && void open(amount)}
        testID="gate-opening"
      />
      {opening.error && <FailureText>{t(ledgerErrorKey(opening.error))}</FailureText>}
      <BusinessButton
        title={t('quorvane.cash.gate.open')}
        disabled={!canOpen}
        loading={opening.isPending}
        onPress={() => void open(amount!)}
        testID="gate-open"
      />
    </>
  );
}
