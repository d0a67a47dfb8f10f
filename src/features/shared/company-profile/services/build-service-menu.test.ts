import type { ServiceCatalog } from '#/modules/booking-flow';

import { buildServiceMenu } from './build-service-menu';

test('categories come in their own order and services by name; what has no known category comes last', () => {
  const category = (id: string, sortOrder: number) => ({ id, name: id, translations: {}, sortOrder });
  const service = (name: string, categoryId: string) => ({ id: name, name, categoryId });
  const menu = buildServiceMenu({
    categories: [category('late', 2), category('empty', 0), category('first', 1), category('second', 1)],
    services: [
      service('Corte', 'late'),
      service('Suelto', 'gone'),
      service('Zeta', 'first'),
      service('ábaco', 'first'),
      service('Barba', 'second'),
    ],
  } as unknown as ServiceCatalog);
  expect(menu.map(({ category, services }) => [category?.id, ...services.map(({ name }) => name)])).toEqual([
    ['first', 'ábaco', 'Zeta'],
    ['second', 'Barba'],
    ['late', 'Corte'],
    [undefined, 'Suelto'],
  ]);
});
