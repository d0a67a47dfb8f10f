import type { KeyValueStorage } from '#/platform/key-value-storage';

import type { Language } from './language';

const KEY = 'i18n/language';

/** The language that the user chose on this device; null until then. */
export class LanguagePreference {
  constructor(private readonly storage: KeyValueStorage) {}

  get(): Promise<string | null> {
    return this.storage.getItem(KEY);
  }

  save(language: Language): Promise<void> {
    return this.storage.setItem(KEY, language);
  }
}
