import type { ComponentProps } from 'react';

import type { Badge } from '#/ui/business/badge';

/** How a text stands in one language. `own` and `default` are those of texts that the platform has one for. */
export type LanguageStatus = keyof typeof statusTones;

export const statusTones = {
  base: 'neutral',
  default: 'neutral',
  own: 'primary',
  translated: 'good',
  missing: 'warning',
  outdated: 'bad',
} satisfies Record<string, ComponentProps<typeof Badge>['tone']>;

export interface LanguageState {
  code: string;
  status: LanguageStatus;
}

type Translations = Readonly<Record<string, { updatedAt: string }>>;

/** How a text stands in each of these languages. */
export function languageStates(
  codes: readonly string[],
  base: string,
  translations: Translations,
  textChangedAt: string,
): LanguageState[] {
  return codes.map((code) => ({ code, status: textLanguageStatus(code, base, translations, textChangedAt) }));
}

function textLanguageStatus(
  code: string,
  base: string,
  translations: Translations,
  textChangedAt: string,
): LanguageStatus {
  if (code === base) return 'base';
  const translation = translations[code];
  if (!translation) return 'missing';
  // A text that nobody knows the last change of counts as translated.
  return Date.parse(translation.updatedAt) < Date.parse(textChangedAt) ? 'outdated' : 'translated';
}
