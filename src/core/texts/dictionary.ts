import { BASE_LANGUAGE, type Language } from './language';

export interface TranslationEntry {
  /** The Spanish text. */
  readonly defaultValue: string;
  /** The other texts by language code. */
  readonly translations: Readonly<Record<string, string>>;
}

/** Texts by key. Screens hold on to it, so it is never altered: a change makes a new one. */
export type Dictionary = Readonly<Record<string, TranslationEntry>>;

export interface CatalogueSnapshot {
  dictionary: Dictionary;
  /** The server instant that the dictionary is current to. */
  syncedAt: string | null;
}

export type TextParams = Readonly<Record<string, string | number>>;

/**
 * The key's text in the language, else in Spanish, else the key itself; `{name}` gives way to the param `name`.
 * When `n` is 1, the text of `<key>-one` stands for it, if there is one.
 */
export function translate(
  dictionary: Dictionary,
  key: string,
  language: Language,
  params?: TextParams,
): string {
  const singular = params?.n === 1 ? dictionary[`${key}-one`] : undefined;
  const entry = singular ?? dictionary[key];
  if (!entry) return key;
  const translated = language === BASE_LANGUAGE ? undefined : entry.translations[language];
  const plain = translated ?? entry.defaultValue;
  const text = language === 'fr' ? withFrenchSpaces(plain) : plain;
  if (!params) return text;
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String(params[name]) : placeholder,
  );
}

/** French puts a space before «:», «?» and the like, and within its quotes: no line ends there. */
function withFrenchSpaces(text: string): string {
  return text.replace(/(«) | (?=[:;!?%»])/g, '$1\u00a0');
}

export function applyDelta(
  dictionary: Dictionary,
  changed: Dictionary,
  removedIds: readonly string[],
): Dictionary {
  const next = { ...dictionary, ...changed };
  for (const id of removedIds) delete next[id];
  return next;
}
