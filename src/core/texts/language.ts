export const SUPPORTED_LANGUAGES = ['es', 'en', 'fr'] as const;

export type Language = (typeof SUPPORTED_LANGUAGES)[number];

export const BASE_LANGUAGE: Language = 'es';

export function isSupportedLanguage(value: string | null | undefined): value is Language {
  return SUPPORTED_LANGUAGES.some((language) => language === value);
}

/** The saved choice, else the device's language, else Spanish. */
export function pickLanguage(saved: string | null, locale: string | null): Language {
  if (isSupportedLanguage(saved)) return saved;
  const device = locale?.split(/[-_]/)[0]?.toLowerCase();
  return isSupportedLanguage(device) ? device : BASE_LANGUAGE;
}
