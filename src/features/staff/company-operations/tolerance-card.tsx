/*
 * Puts toleranceHours into a number field and hands a new number up as a partial change, which
 * leaves the other operations settings as they are. It keeps no state: the number comes from value
 * and the error from errorOf. The title doubles as the field's label, with hasLabel switched off.
 */
import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';

import type { OperationsCardProps } from './operations-card-props';
import { NumberField } from './number-field';

/** How long before a visit it can still be booked. */
export function ToleranceCard({ value, errorOf, onChange }: OperationsCardProps) {
  const t = useT();
  const title = t('quorvane.operations.tolerance.title');
  return (
    <BusinessCard title={title}>
      <NumberField
        label={title}
        hasLabel={false}
        value={value.toleranceHours}
        onChange={(toleranceHours) => onChange({ toleranceHours })}
        unit={t('quorvane.operations.tolerance.unit')}
        placeholder="—"
        error={errorOf('tolerance')}
        testID="operations-tolerance"
      />
      <AppText variant="small" tone="tertiary">
        {t('quorvane.operations.tolerance.hint')}
      </AppText>
    </BusinessCard>
  );
}
