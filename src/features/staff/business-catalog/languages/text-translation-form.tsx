import { useState } from 'react';

import { type TranslatedText, translationWith } from '#/core/texts/translated-text';
import { useT } from '#/core/texts/use-t';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { FailureText } from '#/ui/kit/failure-text';
import { useTellIfClosed } from '#/ui/kit/use-tell-if-closed';

import { translationErrorKey } from './translation-error-key';
import { TranslationFields } from './translation-fields';

export interface TextTranslationFormProps {
  language: string;
  baseLanguage: string;
  base: TranslatedText;
  /** What the text is in that language so far. */
  initial?: { name: string; description?: string | null };
  nameMax: number;
  /** Left out for a text that has no description. */
  descriptionMax?: number;
  saving: boolean;
  /** Why the last try failed. */
  error: Error | null;
  /** Takes only what was typed. */
  onSave: (typed: Partial<TranslatedText>) => Promise<unknown>;
  onBack: () => void;
  testID?: string;
}

/** Translates a text into one language, within a sheet. Another language needs another form (`key`). */
export function TextTranslationForm(props: TextTranslationFormProps) {
  const { language, baseLanguage, base, initial, nameMax, descriptionMax } = props;
  const { saving, error, onSave, onBack, testID = 'translation' } = props;
  const t = useT();
  const tellIfClosed = useTellIfClosed(translationErrorKey);
  const [typed, setTyped] = useState<Partial<TranslatedText>>({});
  const [isTried, setIsTried] = useState(false);
  const value = translationWith(typed, initial);
  const save = () => {
    setIsTried(true);
    if (value.name.trim()) onSave(typed).catch(tellIfClosed);
  };
  return (
    <>
      <TranslationFields
        language={language}
        baseLanguage={baseLanguage}
        base={base}
        value={value}
        nameMax={nameMax}
        descriptionMax={descriptionMax}
        isTried={isTried}
        testID={testID}
        onChange={(texts) => setTyped({ ...typed, ...texts })}
      />
      {error && <FailureText>{t(translationErrorKey(error))}</FailureText>}
      <SheetButtons
        busy={saving}
        label={t('quorvane.translations.save')}
        onCancel={onBack}
        onSave={save}
        testID={testID}
      />
    </>
  );
}
