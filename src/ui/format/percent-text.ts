import type { Language } from '#/core/texts/language';

/** The number of a percentage as people write it. */
export function percentText(value: number, language: Language): string {
  return language === 'en' ? String(value) : String(value).replace('.', ',');
}

/** «12,5 %»; English has no space in it. */
export function formatPercent(value: number | string, language: Language): string {
  const number = typeof value === 'number' ? percentText(value, language) : value;
  return `${number}${language === 'en' ? '' : '\u00a0'}%`;
}
