import { useT } from '#/core/texts/use-t';
import { CLIENT_LANGUAGES } from '#/modules/clients';
import { LabelledField } from '#/ui/business/labelled-field';
import { ChoiceChips } from '#/ui/kit/choice-chips';

interface LanguageChipsProps {
  /** Clients can have one that isn't offered here. */
  value: string | null;
  onChange: (language: string) => void;
}

/** In which language a client gets messages. */
export function LanguageChips({ value, onChange }: LanguageChipsProps) {
  const t = useT();
  return (
    <LabelledField label={t('quorvane.clients.language')}>
      <ChoiceChips<string>
        label={t('quorvane.clients.language')}
        options={CLIENT_LANGUAGES.map((code) => ({ value: code, label: t(`quorvane.language.${code}`) }))}
        value={value}
        onChange={onChange}
        testID="client-language"
      />
    </LabelledField>
  );
}
