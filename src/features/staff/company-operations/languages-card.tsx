import { useT, useTextOf } from '#/core/texts/use-t';
import { PLATFORM_LANGUAGES, setMultiLanguage, toggleLanguage } from '#/modules/company-operations';
import { BusinessCard } from '#/ui/business/business-card';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { Switch } from '#/ui/kit/switch';
import { SwitchRow } from '#/ui/kit/switch-row';

import type { OperationsCardProps } from './operations-card-props';

/** What the company's messages may be translated to. */
export function LanguagesCard({ value, errorOf, onChange }: OperationsCardProps) {
  const t = useT();
  const textOf = useTextOf();
  const { supportedLanguages, defaultLanguage } = value;
  const nameOf = (code: string) => textOf(`quorvane.operations.language.${code}`);
  const title = t('quorvane.operations.languages.title');
  const main = t('quorvane.operations.languages.default');
  return (
    <BusinessCard
      title={title}
      action={
        <Switch
          label={title}
          value={supportedLanguages.length > 0}
          onChange={(isOn) => onChange(setMultiLanguage(value, isOn))}
          testID="operations-multi-language"
        />
      }
    >
      <AppText variant="small" tone="tertiary">
        {t('quorvane.operations.languages.hint')}
      </AppText>
      {supportedLanguages.length > 0 && (
        <>
          <LabelledField label={t('quorvane.operations.languages.enabled')}>
            {PLATFORM_LANGUAGES.map((code) => (
              <SwitchRow
                key={code}
                label={nameOf(code)}
                value={supportedLanguages.includes(code)}
                onChange={() => onChange(toggleLanguage(value, code))}
                testID={`operations-language-${code}`}
              />
            ))}
          </LabelledField>
          <LabelledField label={main} error={errorOf('default-language')}>
            <ChoiceChips
              label={main}
              options={supportedLanguages.map((code) => ({ value: code, label: nameOf(code) }))}
              value={defaultLanguage}
              onChange={(code) => onChange({ defaultLanguage: code })}
              testID="operations-default-language"
            />
          </LabelledField>
        </>
      )}
    </BusinessCard>
  );
}
