import { useNavigation } from 'expo-router';

import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showAlert } from '#/ui/kit/show-alert';

/** Says how a write of money ended to whoever has gone on to another screen, and takes it for done. */
export function useTellWhoLeft(): (outcome: TranslationKey, about?: string) => void {
  const navigation = useNavigation();
  return (outcome, about) => {
    if (!navigation.isFocused()) showAlert({ title: t(outcome), message: about });
  };
}
