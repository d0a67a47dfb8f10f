import type { MyBusinessCatalog, MyService } from '#/modules/business-catalog/records/catalog-schemas';

import { parsePrice } from './parse-price';
import { groupMyServices, setupSteps, validateDraft } from './service-rules';

test.each([
  ['12,5', 12.5],
  ['12.345', 12_345],
  ['1.234,56', 1234.56],
  ['1,234.56', 1234.56],
  ['45.00', 45],
  ['1.2345', 1.2345],
  ['12.', 12],
  [',50', 0.5],
  ['$ 1 000', 1000],
  ['-7', 7],
  ['abc', null],
  ['', null],
  ['.', 0],
])('the price "%s" is %p', (text, price) => {
  expect(parsePrice(text)).toBe(price);
});

const draft = { categoryId: 'hair', name: 'Cut', durationMinutes: 30, price: 10, description: '' };

test.each([
  [{}, []],
  [{ name: ` ${'a'.repeat(200)} `, durationMinutes: 5, price: 0, description: 'a'.repeat(1000) }, []],
  [{ durationMinutes: 600, price: 99_999_999 }, []],
  [{ name: 'a'.repeat(201), durationMinutes: 30.5, price: NaN }, ['name', 'durationMinutes', 'price']],
  [
    { name: ' ', categoryId: '', durationMinutes: 4, price: -1, description: 'a'.repeat(1001) },
    ['name', 'categoryId', 'durationMinutes', 'price', 'description'],
  ],
])('of a service with %j, wrong is %j', (changes, fields) => {
  expect(Object.keys(validateDraft({ ...draft, ...changes }))).toEqual(fields);
});

test('services stand under their categories, by name, and last those whose category is gone', () => {
  const category = (id: string, sortOrder: number) => ({ id, sortOrder, name: id, translations: {} });
  const service = (name: string, categoryId: string) => ({ name, categoryId }) as MyService;
  const catalog = {
    categories: [category('nails', 2), category('hair', 1)],
    services: [service('Wash', 'hair'), service('Lift', 'gone'), service('Áreas', 'hair')],
    artistCount: 0,
  } as unknown as MyBusinessCatalog;
  const groups = groupMyServices(catalog);
  expect(groups.map(({ category, services }) => [category?.id, ...services.map(({ name }) => name)])).toEqual(
    [['hair', 'Áreas', 'Wash'], ['nails'], [undefined, 'Lift']],
  );
  expect(setupSteps(catalog)).toEqual({ categories: true, services: true, artists: false, done: 2 });
});
