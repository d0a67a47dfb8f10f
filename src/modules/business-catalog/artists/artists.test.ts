import type { ArtistService } from '#/modules/agenda';

import { artistCategoryNames, canEditEmail, validateArtist } from './artist-rules';
import { assignmentsFor, defaultTerms, termsParts, validateTerms } from './service-terms';

test.each([
  ['Ana', ' Ana@Example.com ', []],
  ['a'.repeat(150), 'a@b.co', []],
  ['a'.repeat(151), '', ['name', 'email']],
  [' ', 'a b@c.co', ['name', 'email']],
  ['Ana', 'a@b@c.co', ['email']],
  ['Ana', 'a@.co', ['email']],
  ['Ana', 'a@b.', ['email']],
])('of an artist called "%s" with the address "%s", wrong is %j', (name, email, fields) => {
  expect(Object.keys(validateArtist({ name, email }))).toEqual(fields);
});

test('an address stays once its artist has signed in, and can be given to whoever has none', () => {
  const email = 'ana@example.com';
  const editable = (['invited', 'no_access', 'active', 'inactive'] as const).filter((status) =>
    canEditEmail({ status, email }),
  );
  expect(editable).toEqual(['invited', 'no_access']);
  expect(canEditEmail({ status: 'inactive', email: null })).toBe(true);
  expect(canEditEmail(null)).toBe(true);
});

const terms = (serviceId: string, changes: Partial<ArtistService> = {}) => ({
  ...defaultTerms(serviceId),
  ...changes,
});

test.each<[Partial<ArtistService>, string[]]>([
  [{ priceOverride: 0, durationOverrideMinutes: 1440, commissionValue: 100 }, []],
  [{ commissionValue: 5000, commissionType: 'fixed' }, []],
  [{ commissionValue: 100.5 }, ['commission-percentage']],
  [
    { priceOverride: -1, durationOverrideMinutes: 0, commissionValue: -1 },
    ['price', 'duration', 'commission'],
  ],
  [{ priceOverride: NaN, durationOverrideMinutes: 1441 }, ['price', 'duration']],
])('of the terms %j, wrong is %j', (changes, problems) => {
  expect(validateTerms(terms('cut', changes))).toEqual(problems);
});

test('each service of an artist keeps its terms but for those edited, and what isn’t done any more goes', () => {
  const current = [terms('cut', { priceOverride: 50 }), terms('wash', { priceOverride: 10 })];
  const edits = { colour: terms('colour', { commissionValue: 30 }) };
  expect(assignmentsFor(['cut', 'colour', 'nails', 'cut'], current, edits)).toEqual([
    current[0],
    edits.colour,
    defaultTerms('nails'),
  ]);
});

test('terms are told in words where they differ from the catalog', () => {
  const write = {
    money: (amount: number) => `$${amount}`,
    duration: (minutes: number) => `${minutes} min`,
    percent: (value: number) => `${value} %`,
    commission: (value: string) => `gets ${value}`,
  };
  expect(termsParts(terms('cut', { commissionValue: 15 }), write)).toEqual(['gets 15 %']);
  const own = terms('cut', {
    priceOverride: 0,
    durationOverrideMinutes: 20,
    commissionValue: 5,
    commissionType: 'fixed',
  });
  expect(termsParts(own, write)).toEqual(['$0', '20 min', 'gets $5']);
  expect(termsParts(terms('cut'), write)).toEqual([]);
});

test('an artist’s categories come in the company’s order, each once', () => {
  const category = (id: string, sortOrder: number) => ({ id, sortOrder, name: id, translations: {} });
  const services = [
    { id: 'cut', categoryId: 'hair' },
    { id: 'wash', categoryId: 'hair' },
    { id: 'gel', categoryId: 'nails' },
  ];
  const names = artistCategoryNames(
    { serviceIds: ['cut', 'gone', 'gel', 'wash'] },
    services,
    [category('hair', 2), category('nails', 1), category('spa', 0)],
    ({ name }) => name,
  );
  expect(names).toEqual(['nails', 'hair']);
});
