import { openBrowserAsync } from 'expo-web-browser';

import { useLanguage } from '#/core/texts/use-t';

import { type LegalPage, legalUrl } from './legal-url';

/** Only for pages: the browser opens behind windows. */
export function useOpenLegal(): (page: LegalPage) => void {
  const language = useLanguage();
  return (page) => {
    openBrowserAsync(legalUrl(page, language)).catch(() => {});
  };
}
