import { useT } from '#/core/texts/use-t';
import { ClientSheet } from '#/ui/business/client-sheet';

import { languageName } from './language-name';
import { TextTranslationForm, type TextTranslationFormProps } from './text-translation-form';

/** Stands in for a record's own sheet while its text is translated. It is drawn only while it is open. */
export function TranslationSheet(props: TextTranslationFormProps) {
  const { language, onBack, testID = 'translation' } = props;
  const t = useT();
  return (
    <ClientSheet
      visible
      title={t('quorvane.translations.title', { language: languageName(language) })}
      onClose={onBack}
      testID={testID}
    >
      <TextTranslationForm key={language} {...props} />
    </ClientSheet>
  );
}
