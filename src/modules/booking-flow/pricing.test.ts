import { catalogService } from '#/testing/catalog-service';

import type { BookingDraftItem } from './booking-draft';
import type { EmployeeOption } from './employees-for';
import { itemPricing, pricingEmployee, totalPricing } from './pricing';

const promotion = {
  promotionId: 'p',
  name: 'Martes',
  discountType: 0,
  value: 20,
  validUntil: '2026-03-05T23:59:59Z',
};
/** At 30, with a promotion that makes it 24. */
const item: BookingDraftItem = {
  service: catalogService('cut', { effectivePrice: 24, appliedPromotions: [promotion] }),
  employee: null,
  startTime: null,
  isProposed: false,
};
const artist = (id: string, price: number): EmployeeOption => ({
  id,
  name: id,
  photoBlobId: null,
  price,
  durationMinutes: 45,
});
const [ana, bea, luz] = [artist('ana', 30), artist('bea', 25), artist('luz', 25)] as const;
const quote = (price: number, effectivePrice: number) => ({ price, effectivePrice, appliedPromotions: [] });

test.each([
  ['the lowest price of several', null, [ana, bea], undefined, '25 -> 25 from'],
  ['one price of several artists', null, [bea, luz], undefined, '25 -> 25'],
  ['the chosen artist, whatever others ask', ana, [ana, bea], undefined, '30 -> 24 promo'],
  ['the artist with a price of their own, before the quote', bea, [ana, bea], undefined, '25 -> 25'],
  ['the quote for the artist', bea, [ana, bea], quote(25, 20), '25 -> 20'],
  ['a quote left from another artist', bea, [ana, bea], quote(30, 24), '25 -> 25'],
  ['a quote left from another artist, at the list price', ana, [ana, bea], quote(25, 20), '30 -> 24 promo'],
  ['a service that nobody offers', null, [], undefined, '30 -> 24 promo'],
  ['a service that nobody offers, with its quote', null, [], quote(28, 28), '28 -> 28'],
])('%s', (_, employee, employees, quoted, expected) => {
  const pricing = itemPricing({ ...item, employee }, employees, quoted, '2026-03-05');
  const { price, effectivePrice, promotions, from } = pricing;
  const marks = [promotions.length > 0 && ' promo', from && ' from'].filter(Boolean).join('');
  expect(`${price} -> ${effectivePrice}${marks}`).toBe(expected);
});

test('a promotion that ends before the day counts neither in the catalog nor in the quote for another day', () => {
  const { price, effectivePrice, appliedPromotions } = item.service;
  for (const quoted of [undefined, { price, effectivePrice, appliedPromotions }]) {
    const pricing = itemPricing(item, [ana], quoted, '2026-03-06');
    expect(pricing).toMatchObject({ price: 30, effectivePrice: 30, promotions: [] });
  }
});

test('the first of the cheapest artists is asked for', () => {
  expect(pricingEmployee(item, [ana, bea, luz])).toBe(bea);
  expect(pricingEmployee(item, [])).toBeNull();
});

test('a total is a lower bound, or discounted, as soon as one item is', () => {
  const plain = { price: 30, effectivePrice: 30, promotions: [], from: false };
  expect(totalPricing([plain, plain])).toEqual({
    price: 60,
    effectivePrice: 60,
    from: false,
    hasPromo: false,
  });
  expect(totalPricing([plain, { ...plain, effectivePrice: 24, from: true }])).toEqual({
    price: 60,
    effectivePrice: 54,
    from: true,
    hasPromo: true,
  });
});
