/** As people type who search: without accents, apostrophes and capitals. */
export function searchable(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\p{Diacritic}'’‘]/gu, '')
    .toLowerCase()
    .trim();
}
