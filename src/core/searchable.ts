/** As people type who search: without accents and capitals. */
export function searchable(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\p{Diacritic}'’‘ʼ]/gu, '')
    .toLowerCase()
    .trim();
}
