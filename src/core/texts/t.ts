import { type TextParams, translate } from './dictionary';
import { useI18nStore } from './i18n-store';
import type { TranslationKey } from './translation-key';

/** A text as of now, for code that draws nothing; components take `useT`, which follows the language. */
export function t(key: TranslationKey, params?: TextParams): string {
  return textOf(key, params);
}

/** `t` for keys that are joined from what the server sent; an unknown one shows itself. */
export function textOf(key: string, params?: TextParams): string {
  const { dictionary, language } = useI18nStore.getState();
  return translate(dictionary, key, language, params);
}
