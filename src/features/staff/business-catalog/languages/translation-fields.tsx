import { StyleSheet, View } from 'react-native';

import type { TranslatedText } from '#/core/texts/translated-text';
import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { TextButton } from '#/ui/kit/text-button';

import { languageName } from './language-name';

interface TranslationFieldsProps {
  language: string;
  /** What the company writes its texts in. */
  baseLanguage: string;
  base: TranslatedText;
  value: TranslatedText;
  /** Takes what was typed. */
  onChange: (texts: Partial<TranslatedText>) => void;
  nameMax: number;
  /** Left out for a text that has no description. */
  descriptionMax?: number;
  /** Says what is missing. */
  isTried: boolean;
  testID: string;
}

/** A text as it is written, and the fields for what it is in another language. */
export function TranslationFields(props: TranslationFieldsProps) {
  const { language, baseLanguage, base, value, onChange, nameMax, descriptionMax, isTried, testID } = props;
  const t = useT();
  const isNameless = isTried && !value.name.trim();
  return (
    <>
      <LabelledField label={t('quorvane.translations.base-text', { language: languageName(baseLanguage) })}>
        <BusinessCard testID={`${testID}-base`}>
          <AppText bold>{base.name}</AppText>
          {descriptionMax && base.description ? (
            <AppText variant="small" tone="tertiary">
              {base.description}
            </AppText>
          ) : null}
        </BusinessCard>
        <View style={styles.copy}>
          <TextButton
            title={t('quorvane.translations.copy-base')}
            onPress={() => onChange({ name: base.name, description: base.description })}
            testID={`${testID}-copy`}
          />
        </View>
      </LabelledField>
      <BusinessField
        label={t('quorvane.translations.name', { language: languageName(language) })}
        value={value.name}
        onChangeText={(name) => onChange({ name })}
        maxLength={nameMax}
        error={isNameless ? t('quorvane.translations.error-name') : null}
        testID={`${testID}-name`}
      />
      {descriptionMax ? (
        <BusinessField
          label={t('quorvane.translations.description', { language: languageName(language) })}
          value={value.description}
          onChangeText={(description) => onChange({ description })}
          maxLength={descriptionMax}
          multiline
          testID={`${testID}-description`}
        />
      ) : null}
      <AppText variant="small" tone="tertiary">
        {t('quorvane.translations.fallback-hint')}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  copy: { alignItems: 'flex-start', paddingVertical: 6 },
});
