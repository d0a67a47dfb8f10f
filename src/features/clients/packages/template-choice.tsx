import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { PackageTemplate } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';

interface TemplateChoiceProps {
  templates: readonly PackageTemplate[];
  /** The chosen one's id. */
  value: string | null;
  onChange: (templateId: string) => void;
  money: (amount: number) => string;
}

const NO_BREAK_SPACE = '\u00a0';

/** The packages that a company sells, each with its terms. */
export function TemplateChoice({ templates, value, onChange, money }: TemplateChoiceProps) {
  const t = useT();
  const terms = ({ maxServices, discountType, value: discount, durationDays }: PackageTemplate) => [
    maxServices === null
      ? t('quorvane.clients.package.unlimited')
      : t('quorvane.clients.package.services', { n: maxServices }),
    discountType === 'percentage'
      ? t('quorvane.clients.package.percent-off', { n: Math.abs(discount) })
      : t('quorvane.clients.package.amount-off', { amount: money(Math.abs(discount)) }),
    ...(durationDays ? [t('quorvane.clients.package.days', { n: durationDays })] : []),
  ];
  return (
    <LabelledField label={t('quorvane.clients.package.templates')}>
      <View role="radiogroup" aria-label={t('quorvane.clients.package.templates')}>
        <BusinessCard rows>
          {templates.map((template) => (
            <BusinessRow
              key={template.id}
              role="radio"
              title={template.name}
              // A line ends between two terms, not within «Días: 30».
              subtitle={terms(template)
                .map((term) => term.replaceAll(' ', NO_BREAK_SPACE))
                .join(' · ')}
              selected={template.id === value}
              onPress={() => onChange(template.id)}
              testID={`assign-package-${template.id}`}
            />
          ))}
        </BusinessCard>
      </View>
    </LabelledField>
  );
}
