const SMALL_WORDS = new Set(['De', 'Del', 'La', 'Las', 'Los', 'Y']);

/** «San Juan de los Lagos, Jalisco». Null without either name. */
export function formatCityName(city: string | null, region: string | null): string | null {
  const names = [city, region].map((name) => withSmallWords(name ?? '')).filter(Boolean);
  return [...new Set(names)].join(', ') || null;
}

/** Phones write every word with a capital, which Spanish does only at the beginning. */
function withSmallWords(name: string): string {
  const words = name.split(' ');
  const isWithin = (at: number) => Boolean(words[at - 1]) && at < words.length - 1;
  return words
    .map((word, at) => (isWithin(at) && SMALL_WORDS.has(word) ? word.toLowerCase() : word))
    .join(' ');
}
