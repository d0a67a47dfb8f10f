import { COUNTRIES, joinPhone, phoneOrNull, readTypedPhone, splitPhone } from './phone';

test.each([
  ['573001112233', 'COL', '3001112233'],
  ['+34 612 345 678', 'ESP', '612345678'],
  ['12345678', 'USA', '2345678'],
  ['1234567', 'COL', '1234567'],
  [undefined, 'COL', ''],
  ['3001112233', 'COL', '3001112233'],
  ['03001112233', 'COL', '03001112233'],
  ['33612345678', undefined, '33612345678'],
  ['4721234567', undefined, '4721234567'],
])('the stored number %s is one of %s', (number, iso, national) => {
  const parts = splitPhone(number);
  expect([parts.country?.iso, parts.national]).toEqual([iso, national]);
});

test.each([
  ['300 111 2233', '343001112233'],
  ['+57 300 111 2233', '573001112233'],
  ['0057 300 111 2233', '573001112233'],
  ['+1 (305) 555-0100', '13055550100'],
  ['34 612 345 678', '34612345678'],
  ['+33 6 12 34 56 78', '33612345678'],
  ['0033 6 12 34', '3361234'],
  ['+44 (0)20 7946 0018', '442079460018'],
  ['+', ''],
])('"%s", typed with Spain selected, is stored as "%s"', (text, stored) => {
  const spain = COUNTRIES.find(({ iso }) => iso === 'ESP')!;
  expect(joinPhone(readTypedPhone(text, spain))).toBe(stored);
});

test.each([
  [' +57 300 111 2233 ', '+57 300 111 2233'],
  ['+57', null],
  ['  ', null],
  [undefined, null],
])('"%s" is the phone %p', (text, phone) => {
  expect(phoneOrNull(text)).toBe(phone);
});
