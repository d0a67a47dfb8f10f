import { openBrowserAsync } from 'expo-web-browser';

import { useLanguage } from '#/core/texts/use-t';

import { type LegalPage, legalUrl } from './legal-url';

export function useOpenLegal(): (page: LegalPage) => void {
  const language = useLanguage();
  return (page) => {
    openBrowserAsync(legalUrl(page, language)).catch(() => {});
  };
}
