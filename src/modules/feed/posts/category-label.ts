import type { FeedCategory } from './page-schema';

export function categoryLabel({ name, nameEn, nameFr }: FeedCategory, language: string): string {
  if (language.startsWith('en')) return nameEn ?? name;
  if (language.startsWith('fr')) return nameFr ?? name;
  return name;
}
