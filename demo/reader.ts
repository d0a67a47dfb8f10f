import type { FastifyRequest } from 'fastify';

import { type Language, pickLanguage } from '../src/core/texts/language';

import type { Company } from './records';
import type { World } from './world';

/** What is said in each language. */
export type InEach<Text> = Readonly<Record<Language, Text>>;

interface Described {
  name: string;
  description?: string | null;
  translations?: Record<string, { name: string; description?: string | null }>;
}

/** The language of the app that asks. */
export function languageOf({ headers }: FastifyRequest): Language {
  return pickLanguage(null, headers['accept-language'] ?? null);
}

/** As its company has translated it. What it hasn't stays as it wrote it. */
export function readIn<Item extends Described>(language: Language, item: Item): Item {
  const translation = item.translations?.[language];
  if (!translation) return item;
  return { ...item, name: translation.name, description: translation.description ?? item.description };
}

/** The world to tell of in the language. What changes it goes to the one that there is. */
export function worldIn(language: Language, world: World): World {
  const read = (company: Company): Company => ({
    ...company,
    categories: company.categories.map((category) => categoryIn(language, category)),
    services: company.services.map((service) => readIn(language, service)),
    promotions: company.promotions.map((promotion) => readIn(language, promotion)),
  });
  return { ...world, companies: world.companies.map(read), neighbours: world.neighbours.map(read) };
}

export function categoryIn<Item extends { name: string; translations: Record<string, string> }>(
  language: Language,
  category: Item,
): Item {
  return { ...category, name: category.translations[language] ?? category.name };
}
