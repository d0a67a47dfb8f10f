import { formatPrice } from './price';

test.each([
  [50000, 'COP', '$\u00a050.000'],
  [18.5, 'EUR', '18,50\u00a0€'],
  [29.999, 'EUR', '30\u00a0€'],
  [20, 'USD', '20\u00a0US$'],
  [10, '', '10 '],
  [10.5, 'EURO', '10,50 EURO'],
])('a price of %d "%s" is written "%s"', (amount, currency, text) => {
  expect(formatPrice(amount, currency)).toBe(text);
});
