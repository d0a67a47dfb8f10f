import { formatPercent } from './percent-text';

test('a percentage is written as its language does', () => {
  expect(formatPercent(12.5, 'es')).toBe('12,5\u00a0%');
  expect(formatPercent(12.5, 'en')).toBe('12.5%');
});
