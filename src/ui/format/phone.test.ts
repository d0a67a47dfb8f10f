import { COUNTRIES, joinPhone, phoneOrNull, readTypedPhone, splitPhone } from './phone';

test.each([
  ['573001112233', 'COL', '3001112233'],
  ['+34 612 345 678', 'ESP', '612345678'],
  ['12345678', 'USA', '2345678'],
  ['1234567', 'COL', '1234567'],
  [undefined, 'COL', ''],
])('the stored number %s is one of %s', (number, iso, national) => {
  expect(splitPhone(number)).toMatchObject({ country: { iso }, national });
});

test.each([
  ['300 111 2233', '343001112233'],
  ['+57 300 111 2233', '573001112233'],
  ['0057 300 111 2233', '573001112233'],
  ['+1 (305) 555-0100', '13055550100'],
  // A plus sign alone says nothing about the country.
  ['+612345678', '34612345678'],
  ['+', ''],
])('"%s", typed with Spain selected, is stored as "%s"', (text, stored) => {
  const spain = COUNTRIES.find(({ iso }) => iso === 'ESP')!;
  const { country, national } = readTypedPhone(text, spain);
  expect(joinPhone(country, national)).toBe(stored);
});

test.each([
  [' +57 300 111 2233 ', '+57 300 111 2233'],
  ['+57', null],
  ['  ', null],
  [undefined, null],
])('"%s" is the phone %p', (text, phone) => {
  expect(phoneOrNull(text)).toBe(phone);
});
