import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useSaveRecurring } from '#/features/staff/cash/data/use-ledger-writes';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { PaymentMethodField } from '#/features/staff/cash/kit/payment-method-field';
import { SaveAndClose } from '#/features/staff/cash/kit/save-and-close';
import type { RecurringExpense, RecurringInput } from '#/modules/cash';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessField } from '#/ui/business/business-field';
import { DayStepper } from '#/ui/business/day-stepper';
import { LabelledField } from '#/ui/business/labelled-field';
import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { SwitchRow } from '#/ui/kit/switch-row';
import { useColors } from '#/ui/theme/use-colors';

interface RecurringFormProps {
  companyId: string;
  today: string;
  /** Null for a new one. */
  editing: RecurringExpense | null;
}

type Fields = Omit<RecurringInput, 'amount'> & { amountText: string };

export function RecurringForm({ companyId, today, editing }: RecurringFormProps) {
  const t = useT();
  const { numberFormat } = useFormMoney();
  const { warningText } = useColors();
  // What nobody has touched here follows the ledger, where others may change it meanwhile.
  const [typed, setTyped] = useState<Partial<Fields>>({});
  const { amountText, ...fields } = { ...startOf(editing, today, numberFormat), ...typed };
  const change = (changes: Partial<Fields>) => setTyped({ ...typed, ...changes });
  const saving = useSaveRecurring(companyId);
  const amount = parseMoneyInput(amountText, numberFormat) ?? 0;
  const save = (key: string) => {
    if (!editing) return saving.mutateAsync({ id: null, input: { ...fields, amount }, key });
    const { amountText: typedAmount, ...changes } = typed;
    const input = typedAmount === undefined ? changes : { ...changes, amount };
    return saving.mutateAsync({ id: editing.id, input, key });
  };

  return (
    <CashScreen title={t(`quorvane.cash.recurring.${editing ? 'edit' : 'new'}`)} testID="recurring-form">
      <BusinessField
        label={t('quorvane.cash.description')}
        value={fields.description}
        onChangeText={(description) => change({ description })}
        placeholder={t('quorvane.cash.recurring.placeholder')}
        maxLength={500}
        testID="recurring-description"
      />
      <BusinessField
        label={t('quorvane.cash.amount')}
        value={amountText}
        onChangeText={(text) => change({ amountText: text })}
        format={numberFormat}
        placeholder="0"
        testID="recurring-amount"
      />
      <ChoiceChips
        label={t('quorvane.cash.recurring.title')}
        options={(['weekly', 'monthly'] as const).map((frequency) => ({
          value: frequency,
          label: t(`quorvane.cash.recurring.${frequency}`),
        }))}
        value={fields.frequency}
        onChange={(frequency) => change({ frequency })}
        testID="recurring-frequency"
      />
      <LabelledField label={t(`quorvane.cash.recurring.${editing ? 'next' : 'first'}-date`)}>
        <DayStepper
          value={fields.dueDate}
          onChange={(dueDate) => change({ dueDate })}
          min={today}
          testID="recurring-date"
        />
      </LabelledField>
      <PaymentMethodField
        value={fields.paymentMethod}
        onChange={(paymentMethod) => change({ paymentMethod })}
        testID="recurring-method"
      />
      {fields.paymentMethod === 'cash' && (
        <AppText variant="small" style={{ color: warningText }}>
          {t('quorvane.cash.recurring.cash-warning')}
        </AppText>
      )}
      {editing && (
        <SwitchRow
          label={t('quorvane.cash.recurring.active')}
          value={fields.isActive}
          onChange={(isActive) => change({ isActive })}
          testID="recurring-active"
        />
      )}
      <SaveAndClose
        save={save}
        isSaving={saving.isPending}
        error={saving.error}
        disabled={amount <= 0 || !fields.description.trim()}
        testID="recurring-save"
      />
    </CashScreen>
  );
}

function startOf(editing: RecurringExpense | null, today: string, numberFormat: NumberFormat): Fields {
  return {
    description: editing?.description ?? '',
    amountText: editing ? formatPlainNumber(editing.amount, numberFormat) : '',
    frequency: editing?.frequency ?? 'monthly',
    dueDate: editing?.nextDueDate ?? today,
    paymentMethod: editing?.paymentMethod ?? 'cash',
    isActive: editing?.isActive ?? true,
  };
}
