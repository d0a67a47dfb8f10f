import { useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { useMyBusinessCatalog } from '#/features/business-catalog/use-my-business-catalog';
import { useBusinessModules } from '#/modules/accounts';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { MultiChipPicker } from '#/ui/business/multi-chip-picker';
import { Loading } from '#/ui/kit/loading';

interface CoveredServicesProps {
  companyId: string;
  /** None stands for all. */
  value: readonly string[];
  onChange: (serviceIds: string[]) => void;
}

export function CoveredServices({ companyId, value, onChange }: CoveredServicesProps) {
  const t = useT();
  const catalog = useMyBusinessCatalog(companyId, useBusinessModules().services);
  const services = catalog.data?.services ?? [];
  // The chips say it for whoever sees them.
  const covers = services.length === 0 ? t('quorvane.bonos.covers-some', { n: value.length }) : undefined;
  const hint = value.length === 0 ? t('quorvane.bonos.covered-all') : covers;
  return (
    <LabelledField label={t('quorvane.bonos.covered')} hint={hint}>
      {catalog.isLoading && <Loading />}
      {catalog.isLoadingError && <FailedRead onRetry={catalog.refetch} />}
      {services.length > 0 && (
        <MultiChipPicker
          options={services}
          selectedIds={value}
          onToggle={(id) => onChange(toggleSelection(value, id))}
          placeholder={t('quorvane.promotions.rule.search-service')}
          testID="package-template-services"
        />
      )}
    </LabelledField>
  );
}
