import { useState } from 'react';

import { SUPPORTED_LANGUAGES } from '#/core/texts/language';
import { useT } from '#/core/texts/use-t';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useSetWhatsAppMessages } from '#/queries/business-catalog/use-company-text-writes';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { fillWhatsAppTemplate } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useIsPane } from '#/ui/layout/pane';
import { useLeave } from '#/ui/layout/use-leave';

interface WhatsAppMessageFormProps {
  companyId: string;
  /** By language. */
  stored: Record<string, string>;
  sampleService: string;
}

/** Stands for any artist. */
const SAMPLE_ARTIST = 'Laura';

export function WhatsAppMessageForm({ companyId, stored, sampleService }: WhatsAppMessageFormProps) {
  const t = useT();
  const leave = useLeave();
  const isPane = useIsPane();
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [typed, setTyped] = useState<Record<string, string>>({});
  const saving = useSetWhatsAppMessages(companyId);
  const oneAtATime = useOneAtATime();
  const messages = { ...stored, ...typed };
  const template = Object.values(messages).find((text) => text.trim());

  const save = async () => {
    try {
      await saving.mutateAsync(typed);
      // Somebody may have gone on typing.
      setTyped((current) => (current === typed ? {} : current));
      if (!isPane) leave();
    } catch (error) {
      showCatalogFailure(error, 'quorvane.common.try-again-later');
    }
  };

  return (
    <>
      {SUPPORTED_LANGUAGES.map((language) => (
        <BusinessField
          key={language}
          label={t(`quorvane.business.whatsapp.lang-${language}`)}
          value={messages[language] ?? ''}
          onChangeText={(text) => setTyped((current) => ({ ...current, [language]: text }))}
          placeholder={t('quorvane.business.whatsapp.placeholder')}
          maxLength={500}
          multiline
          testID={`whatsapp-message-${language}`}
        />
      ))}
      {template && (
        <BusinessCard title={t('quorvane.business.whatsapp.preview')} testID="whatsapp-message-preview">
          <AppText>
            {fillWhatsAppTemplate(template, { service: sampleService, artist: SAMPLE_ARTIST })}
          </AppText>
        </BusinessCard>
      )}
      <BusinessButton
        title={t('quorvane.business.artist.save')}
        onPress={() => void oneAtATime(save)}
        loading={saving.isPending}
        testID="whatsapp-message-save"
      />
    </>
  );
}
