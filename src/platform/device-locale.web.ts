/** Browsers say it at once, where the first formatter of a page takes milliseconds. */
export function deviceLocale(): string | null {
  return navigator.language || null;
}
