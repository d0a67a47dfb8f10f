import { formatMoney, formatPlainNumber, liveFormatMoneyInput, parseMoneyInput } from './money';

test.each([
  [0, '0', '0'],
  [0.5, '0,50', '0.50'],
  [1234, '1.234', '1,234'],
  [1234.5, '1.234,50', '1,234.50'],
  [-1234567.891, '-1.234.567,89', '-1,234,567.89'],
  [0.125, '0,13', '0.13'],
  [1.115, '1,11', '1.11'],
  [999.999, '1.000', '1,000'],
  [-0.001, '-0', '-0'],
  [1e21, '1.000.000.000.000.000.000.000', '1,000,000,000,000,000,000,000'],
])('%d is written %s or %s', (value, withDots, withCommas) => {
  expect(formatPlainNumber(value)).toBe(withDots);
  expect(formatPlainNumber(value, 'comma_thousands')).toBe(withCommas);
});

test.each([
  [1234.5, 'EUR', '1.234,50\u00a0€'],
  [-50000, 'COP', '-$\u00a050.000'],
  [10, 'USD', 'US$\u00a010'],
  [-10, 'MXN', '-10\u00a0MXN'],
  [-0.001, 'COP', '-$\u00a00'],
])('%d %s is written %s', (amount, currency, text) => {
  expect(formatMoney(amount, currency)).toBe(text);
});

test.each([
  ['1.234,56', 1234.56],
  ['$ 1.234', 1234],
  ['-,5', -0.5],
  [' 007 ', 7],
  ['12,', 12],
  ['90.071.992.547.409,91', 90071992547409.91],
  ['90.071.992.547.410', null],
  ['1,2,3', null],
  ['12-', null],
  ['--1', null],
  ['abc', null],
  ['-', null],
  [',', null],
  ['', null],
])('"%s" holds the amount %p', (text, amount) => {
  expect(parseMoneyInput(text)).toBe(amount);
});

test.each([
  ['1234', '1.234'],
  ['1.2345', '12.345'],
  ['1234,567', '1.234,56'],
  ['12,3,4', '12,34'],
  ['12,', '12,'],
  [',', '0,'],
  ['000', '0'],
  ['00012', '12'],
  [' -12', '-12'],
  ['-', ''],
  ['abc', ''],
])('typing "%s" shows "%s"', (typed, shown) => {
  expect(liveFormatMoneyInput(typed)).toBe(shown);
});

test('the other number format is read and typed with its own marks', () => {
  expect(parseMoneyInput('1,234.56', 'comma_thousands')).toBe(1234.56);
  expect(parseMoneyInput('1.2.3', 'comma_thousands')).toBeNull();
  expect(liveFormatMoneyInput('1234.5', 'comma_thousands')).toBe('1,234.5');
  expect(liveFormatMoneyInput('.', 'comma_thousands')).toBe('0.');
});
