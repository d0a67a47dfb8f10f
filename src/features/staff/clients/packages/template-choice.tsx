import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { PackageTemplate } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';

import { packageTerms } from './package-terms';

interface TemplateChoiceProps {
  templates: readonly PackageTemplate[];
  /** The chosen one's id. */
  value: string | null;
  onChange: (templateId: string) => void;
  money: (amount: number) => string;
}

/** The packages that a company sells, each with its terms. */
export function TemplateChoice({ templates, value, onChange, money }: TemplateChoiceProps) {
  const t = useT();
  const language = useLanguage();
  return (
    <LabelledField label={t('quorvane.clients.package.templates')}>
      <View role="radiogroup" aria-label={t('quorvane.clients.package.templates')}>
        <BusinessCard rows>
          {templates.map((template) => (
            <BusinessRow
              key={template.id}
              role="radio"
              title={template.name}
              subtitle={packageTerms(template, money, language)}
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
