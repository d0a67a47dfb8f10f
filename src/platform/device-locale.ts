import { getLocales } from 'expo-localization';

/** The device's locale tag («es-CO»), or null when it tells none. */
export function deviceLocale(): string | null {
  return getLocales()[0]?.languageTag ?? null;
}
