import { useT } from '#/core/texts/use-t';
import type { ChipOption } from '#/ui/business/filter-options';
import { LabelledField } from '#/ui/business/labelled-field';
import { MultiChipPicker } from '#/ui/business/multi-chip-picker';

interface CoveredServicesProps {
  /** None for whoever may not see them. */
  services: readonly ChipOption[];
  /** None stands for all. */
  value: readonly string[];
  onChange: (serviceIds: string[]) => void;
}

export function CoveredServices({ services, value, onChange }: CoveredServicesProps) {
  const t = useT();
  const toggle = (id: string) =>
    onChange(value.includes(id) ? value.filter((other) => other !== id) : [...value, id]);
  // The chips say it for whoever sees them.
  const covers = services.length === 0 ? t('quorvane.bonos.covers-some', { n: value.length }) : undefined;
  const hint = value.length === 0 ? t('quorvane.bonos.covered-all') : covers;
  return (
    <LabelledField label={t('quorvane.bonos.covered')} hint={hint}>
      {services.length > 0 && (
        <MultiChipPicker
          options={services}
          selectedIds={value}
          onToggle={toggle}
          placeholder={t('quorvane.promotions.rule.search-service')}
          testID="package-template-services"
        />
      )}
    </LabelledField>
  );
}
