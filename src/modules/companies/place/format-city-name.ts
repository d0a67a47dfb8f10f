/** «San Juan de los Lagos, Jalisco». Null without either name. */
export function formatCityName(city: string | null, region: string | null): string | null {
  const names = [city, region].map((name) => withSmallWords(name ?? '')).filter(Boolean);
  return [...new Set(names)].join(', ') || null;
}

/** Phones write every word with a capital, which Spanish does only at the beginning. */
function withSmallWords(name: string): string {
  const small = /\S( (De|Del|La|Las|Los|Y)(?= ))+/g;
  return name.replace(small, (found) => found[0] + found.slice(1).toLowerCase());
}
