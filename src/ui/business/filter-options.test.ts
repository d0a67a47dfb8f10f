import { filterOptions } from './filter-options';

const OPTIONS = ['Cut', 'Dye', 'Peel', 'Décor'].map((name) => ({ id: name.toLowerCase(), name }));

test.each([
  [' ', ['dye'], ['dye', 'cut', 'peel', 'décor']],
  ['CÚT', ['dye'], ['dye', 'cut']],
  ['deco', [], ['décor']],
  ['none', ['peel', 'gone', 'cut'], ['cut', 'peel']],
])('%j with %j chosen shows %j', (search, chosen, shown) => {
  expect(filterOptions(OPTIONS, search, chosen).map(({ id }) => id)).toEqual(shown);
});
