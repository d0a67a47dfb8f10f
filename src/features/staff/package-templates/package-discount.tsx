import { useT } from '#/core/texts/use-t';
import type { PackageTemplate } from '#/modules/clients';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { PriceChangeField } from '#/ui/business/price-change-field';

interface PackageDiscountProps {
  draft: Pick<PackageTemplate, 'discountType' | 'value'>;
  onChange: (changes: PackageDiscountProps['draft']) => void;
  disabled: boolean;
}

/** What a service costs less with the package. */
export function PackageDiscount({ draft, onChange, disabled }: PackageDiscountProps) {
  const t = useT();
  const { currency, numberFormat } = useFormMoney();
  return (
    <PriceChangeField
      label={t('quorvane.bonos.discount')}
      isAmount={draft.discountType === 'amount'}
      value={draft.value}
      onChange={({ isAmount, value }) =>
        onChange({ discountType: isAmount ? 'amount' : 'percentage', value })
      }
      currency={currency}
      numberFormat={numberFormat}
      disabled={disabled}
      testID="package-template"
    />
  );
}
