/*
 * Edits the name and description of a service in one other language. What the user types is kept
 * apart from the stored translation, and the two are merged for display and for checking. Saving
 * sends just the typed part and leaves the page when it succeeds.
 */
import { useState } from 'react';

import { type TranslatedText, translationWith } from '#/core/texts/translated-text';
import { useT } from '#/core/texts/use-t';
import { TranslationFields } from '#/features/staff/business-catalog/languages/translation-fields';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useSaveServiceTranslation } from '#/features/staff/business-catalog/use-service-writes';
import { MAX_DESCRIPTION, MAX_NAME, type MyService } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

interface ServiceLanguageFormProps {
  companyId: string;
  service: MyService;
  language: string;
  baseLanguage: string;
  title: string;
}

export function ServiceLanguageForm(props: ServiceLanguageFormProps) {
  const { companyId, service, language, baseLanguage, title } = props;
  const t = useT();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const saving = useSaveServiceTranslation(companyId);
  // Holds the fields touched so far. Typing a name and then a description gives an object with
  // both, since each change is spread over the earlier ones.
  const [typed, setTyped] = useState<Partial<TranslatedText>>({});
  // Tells the fields that a save was attempted, so that they can hold back complaints until then.
  const [isTried, setTried] = useState(false);
  // Computed on each render, so a translation that is read again shows up in the fields that
  // weren't typed in.
  const value = translationWith(typed, service.translations[language]);

  const save = async () => {
    setTried(true);
    // Checks the merged name, not the typed one: changing just the description passes when a name
    // is already stored. A name of spaces alone is refused, and nothing is sent.
    if (!value.name.trim()) return;
    try {
      await saving.mutateAsync({ serviceId: service.id, language, typed });
      leave();
    } catch (error) {
      // The typed texts stay in state after a failure, so the user can press save again.
      showCatalogFailure(error, 'quorvane.translations.error-save');
    }
  };
  return (
    <ClientsScreen title={title} backTestID="service-language-back" testID="service-language-form">
      <TranslationFields
        language={language}
        baseLanguage={baseLanguage}
        isTried={isTried}
        base={{ name: service.name, description: service.description }}
        value={value}
        onChange={(texts) => setTyped({ ...typed, ...texts })}
        nameMax={MAX_NAME}
        descriptionMax={MAX_DESCRIPTION}
        testID="service-translation"
      />
      <BusinessButton
        title={t('quorvane.translations.save')}
        onPress={() => void oneAtATime(save)}
        loading={saving.isPending}
        testID="service-translation-save"
      />
    </ClientsScreen>
  );
}
