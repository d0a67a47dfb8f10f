import { LEGAL_BASE_URL } from '#/core/config';
import { BASE_LANGUAGE, isSupportedLanguage } from '#/core/texts/language';

const PAGES = { terms: 'terminos', privacy: 'privacidad' };

export type LegalPage = keyof typeof PAGES;

export function legalUrl(page: LegalPage, language: string): string {
  const lang = isSupportedLanguage(language) ? language : BASE_LANGUAGE;
  return `${LEGAL_BASE_URL}/${PAGES[page]}/?lang=${lang}`;
}
