const names: Record<string, string> = { es: 'Español', en: 'English', fr: 'Français' };

/** A language's name in that language, whatever the app's is. */
export function languageName(code: string): string {
  return names[code] ?? code.toUpperCase();
}
