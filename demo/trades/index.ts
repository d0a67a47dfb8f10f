import type { Language } from '../../src/core/texts/language';

import { barber } from './barber';
import { brows } from './brows';
import { hair } from './hair';
import { makeup } from './makeup';
import { nails } from './nails';
import { pets } from './pets';
import { spa } from './spa';
import { tattoo } from './tattoo';
import type { Trade, Work } from './trade';
import { wellness } from './wellness';

export const TRADES = { hair, barber, nails, brows, makeup, spa, tattoo, wellness, pets };

const tradesOfWorks = new Map(
  Object.values(TRADES).flatMap((trade) => trade.works.map((work) => [work.id, { trade, work }] as const)),
);

/** What the kinds of posts are called. */
export function postCategories(language: Language) {
  return Object.values(TRADES).map(({ category: { id, name, nameEn, nameFr } }) => ({
    id,
    name: { es: name, en: nameEn, fr: nameFr }[language],
  }));
}

export function tradeOf(serviceId: string): { trade: Trade; work: Work } | undefined {
  return tradesOfWorks.get(serviceId);
}

export function tradeWith(categoryId: string | undefined): Trade | undefined {
  return Object.values(TRADES).find(({ category }) => category.id === categoryId);
}
