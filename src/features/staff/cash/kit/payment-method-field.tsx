import { useT } from '#/core/texts/use-t';
import { PAYMENT_METHODS, type PaymentMethod } from '#/modules/cash';
import { LabelledField } from '#/ui/business/labelled-field';
import { ChoiceChips } from '#/ui/kit/choice-chips';

interface PaymentMethodFieldProps {
  value: PaymentMethod;
  onChange: (method: PaymentMethod) => void;
  hint?: string;
  testID: string;
}

/** How the business pays, or is paid by others than its clients. */
export function PaymentMethodField({ value, onChange, hint, testID }: PaymentMethodFieldProps) {
  const t = useT();
  const label = t('quorvane.cash.method');
  return (
    <LabelledField label={label} hint={hint}>
      <ChoiceChips
        label={label}
        options={PAYMENT_METHODS.map((method) => ({
          value: method,
          label: t(`quorvane.cash.method.${method}`),
        }))}
        value={value}
        onChange={onChange}
        testID={testID}
      />
    </LabelledField>
  );
}
