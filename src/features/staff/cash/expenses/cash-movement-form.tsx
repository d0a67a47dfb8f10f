import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useAddCashMovement } from '#/features/staff/cash/data/use-ledger-writes';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { PaymentMethodField } from '#/features/staff/cash/kit/payment-method-field';
import { SaveAndClose } from '#/features/staff/cash/kit/save-and-close';
import { SwitchCard } from '#/features/staff/cash/kit/switch-card';
import type { CashMovementInput, PaymentMethod } from '#/modules/cash';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessField } from '#/ui/business/business-field';
import { DayStepper } from '#/ui/business/day-stepper';
import { shiftDate } from '#/ui/format/calendar';
import { parseMoneyInput } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';

interface CashMovementFormProps {
  companyId: string;
  today: string;
  kind: CashMovementInput['kind'];
}

const DAYS_BACK = 31;

/** What the business pays or takes besides its services and its artists. */
export function CashMovementForm({ companyId, today, kind }: CashMovementFormProps) {
  const t = useT();
  const { numberFormat } = useFormMoney();
  const [date, setDate] = useState(today);
  const [amountText, setAmountText] = useState('');
  const [paymentMethod, setPaymentMethod] = useState<PaymentMethod>('cash');
  const [description, setDescription] = useState('');
  const [thirdPartyFunds, setThirdPartyFunds] = useState(false);
  const adding = useAddCashMovement(companyId);
  const amount = parseMoneyInput(amountText, numberFormat) ?? 0;
  const input = { kind, date, amount, paymentMethod, description, thirdPartyFunds };

  return (
    <CashScreen title={t(`quorvane.cash.expenses.new-${kind}`)} testID="cash-movement">
      <AppText tone="secondary">{t(`quorvane.cash.expenses.${kind}-hint`)}</AppText>
      <DayStepper
        value={date}
        onChange={setDate}
        min={shiftDate(today, -DAYS_BACK)}
        max={today}
        testID="cash-movement-date"
      />
      <BusinessField
        label={t('quorvane.cash.amount')}
        value={amountText}
        onChangeText={setAmountText}
        format={numberFormat}
        placeholder="0"
        autoFocus
        testID="cash-movement-amount"
      />
      <PaymentMethodField
        value={paymentMethod}
        onChange={setPaymentMethod}
        hint={paymentMethod === 'cashReserve' ? t('quorvane.cash.method.cashReserve-hint') : undefined}
        testID="cash-movement-method"
      />
      <BusinessField
        label={t('quorvane.cash.description')}
        value={description}
        onChangeText={setDescription}
        placeholder={t('quorvane.cash.expenses.description-placeholder')}
        maxLength={500}
        multiline
        testID="cash-movement-description"
      />
      {kind === 'expense' && (
        <SwitchCard
          label={t('quorvane.cash.expenses.third-party')}
          hint={t('quorvane.cash.expenses.third-party-hint')}
          value={thirdPartyFunds}
          onChange={setThirdPartyFunds}
          testID="cash-movement-third-party"
        />
      )}
      <SaveAndClose
        save={(key) => adding.mutateAsync({ input, key })}
        isSaving={adding.isPending}
        error={adding.error}
        disabled={amount <= 0 || !description.trim()}
        testID="cash-movement-save"
      />
    </CashScreen>
  );
}
