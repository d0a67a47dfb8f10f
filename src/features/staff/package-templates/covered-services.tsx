import { useT } from '#/core/texts/use-t';
import type { ChipOption } from '#/ui/business/filter-options';
import { LabelledField } from '#/ui/business/labelled-field';
import { MultiChipPicker } from '#/ui/business/multi-chip-picker';

interface CoveredServicesProps {
  /** None for whoever may not see them. */
  services: readonly ChipOption[];
  /** None stands for all. */
  value: readonly string[];
  onToggle: (serviceId: string) => void;
}

export function CoveredServices({ services, value, onToggle }: CoveredServicesProps) {
  const t = useT();
  // The chips say it for whoever sees them.
  const covers = services.length === 0 ? t('quorvane.bonos.covers-some', { n: value.length }) : undefined;
  const hint = value.length === 0 ? t('quorvane.bonos.covered-all') : covers;
  return (
    <LabelledField label={t('quorvane.bonos.covered')} hint={hint}>
      {services.length > 0 && (
        <MultiChipPicker
          options={services}
          selectedIds={value}
          onToggle={onToggle}
          placeholder={t('quorvane.promotions.rule.search-service')}
          testID="package-template-services"
        />
      )}
    </LabelledField>
  );
}
