import { create } from 'zustand';

import { bundledSnapshot } from './bundled-snapshot';
import type { CatalogueSnapshot, Dictionary } from './dictionary';
import { BASE_LANGUAGE, type Language } from './language';

interface I18nState extends CatalogueSnapshot {
  language: Language;
  setLanguage(language: Language): void;
  setDictionary(dictionary: Dictionary, syncedAt: string | null): void;
}

/** The language and the texts that the app shows. Signing out keeps both. */
export const useI18nStore = create<I18nState>((set) => ({
  ...bundledSnapshot(),
  language: BASE_LANGUAGE,
  setLanguage: (language) => set({ language }),
  setDictionary: (dictionary, syncedAt) => set({ dictionary, syncedAt }),
}));
