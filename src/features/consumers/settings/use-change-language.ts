import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useSessionStore } from '#/core/sessions/session-store';
import { useI18nStore } from '#/core/texts/i18n-store';
import type { Language } from '#/core/texts/language';

/** Every text changes at once. Storing the language, and telling the server, follow. */
export function useChangeLanguage() {
  const { translationsService, clientLanguageRemote } = useContainer();
  return useMutation({
    onMutate: async (language: Language) => {
      useI18nStore.getState().setLanguage(language);
      await translationsService.saveLanguage(language);
    },
    mutationFn: async (language: Language) => {
      if (useSessionStore.getState().hasSession) await clientLanguageRemote.save(language);
    },
    // One after another, so that the server keeps the last choice.
    scope: { id: 'language' },
    onSettled: (_saved, _error, _language, _shown, { client }) => {
      // Names and descriptions come from the server in the user's language.
      void client.invalidateQueries();
    },
  });
}
