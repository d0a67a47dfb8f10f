/** The device's locale tag («es-CO»), or null when it tells none. */
export function deviceLocale(): string | null {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().locale || null;
  } catch {
    return null;
  }
}
