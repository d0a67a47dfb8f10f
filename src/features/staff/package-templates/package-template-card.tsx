import { useLanguage, useT } from '#/core/texts/use-t';
import { packageTerms } from '#/features/staff/clients/packages/package-terms';
import type { PackageTemplate } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { RecordCard } from '#/ui/business/record-card';
import { AppText } from '#/ui/kit/app-text';

interface PackageTemplateCardProps {
  template: PackageTemplate;
  /** Writes an amount. */
  money: (amount: number) => string;
  onPress: () => void;
}

export function PackageTemplateCard({ template, money, onPress }: PackageTemplateCardProps) {
  const t = useT();
  const language = useLanguage();
  const { id, name, active, serviceIds, isInclude } = template;
  const covers = serviceIds.length
    ? t('quorvane.bonos.covers-some', { n: serviceIds.length })
    : t('quorvane.bonos.covers-all');
  return (
    <RecordCard
      title={name}
      right={
        <Badge
          tone={active ? 'good' : 'neutral'}
          label={t(active ? 'quorvane.bonos.state-active' : 'quorvane.bonos.state-inactive')}
        />
      }
      onPress={onPress}
      testID={`package-template-${id}`}
    >
      <AppText tone="secondary">
        {packageTerms(template, money, language, t('quorvane.bonos.duration-custom'))}
      </AppText>
      <AppText variant="small" tone="tertiary">
        {[covers, ...(isInclude ? [t('quorvane.bonos.by-default')] : [])].join(' · ')}
      </AppText>
    </RecordCard>
  );
}
