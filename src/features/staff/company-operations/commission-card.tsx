import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Switch } from '#/ui/kit/switch';

import type { OperationsCardProps } from './operations-card-props';
import { NumberField } from './number-field';

/** What new services pay their artists. */
export function CommissionCard({ value, errorOf, onChange }: OperationsCardProps) {
  const t = useT();
  const { defaultCommissionEnabled: isOn, defaultCommissionPercentage: percentage } = value;
  const title = t('quorvane.operations.commission.title');
  return (
    <BusinessCard
      title={title}
      action={
        <Switch
          label={title}
          value={isOn}
          onChange={(defaultCommissionEnabled) =>
            onChange({
              defaultCommissionEnabled,
              defaultCommissionPercentage: defaultCommissionEnabled ? (percentage ?? 0) : null,
            })
          }
          testID="operations-commission-enabled"
        />
      }
    >
      <AppText variant="small" tone="tertiary">
        {t('quorvane.operations.commission.hint')}
      </AppText>
      {isOn && (
        <NumberField
          label={t('quorvane.operations.commission.percentage')}
          value={percentage}
          onChange={(defaultCommissionPercentage) => onChange({ defaultCommissionPercentage })}
          unit="%"
          placeholder="0"
          error={errorOf('commission-percentage')}
          testID="operations-commission-percentage"
        />
      )}
    </BusinessCard>
  );
}
