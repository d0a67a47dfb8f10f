import { type Dictionary, type TextParams, translate } from './dictionary';
import { useI18nStore } from './i18n-store';
import type { Language } from './language';
import type { TranslationKey } from './translation-key';

type TextOf = (key: string, params?: TextParams) => string;

/** The function that gives texts while drawing: the same object until the language or the texts change. */
export function useT(): (key: TranslationKey, params?: TextParams) => string {
  return useTextOf();
}

/** `useT` for keys that are joined from what the server sent; an unknown one shows itself. */
export function useTextOf(): TextOf {
  return useI18nStore(currentTextOf);
}

export function useLanguage(): Language {
  return useI18nStore((state) => state.language);
}

let current: { dictionary: Dictionary; language: Language; textOf: TextOf } | undefined;

/** One function for all components, so that it can be compared wherever it is handed on. */
function currentTextOf({ dictionary, language }: { dictionary: Dictionary; language: Language }): TextOf {
  if (current?.dictionary !== dictionary || current.language !== language) {
    const textOf: TextOf = (key, params) => translate(dictionary, key, language, params);
    current = { dictionary, language, textOf };
  }
  return current.textOf;
}
