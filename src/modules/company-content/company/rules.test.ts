import { isValidAddress, isValidInstagram, normalizeAddress, normalizeInstagram } from './contact-rules';
import { isValidCoordinates } from './location-rules';

test.each([
  [' Calle 45\n#  12-34\t', 'Calle 45 # 12-34', true],
  [' \n ', null, false],
  ['Cra', 'Cra', false],
  ['Calle 45\u0001', 'Calle 45\u0001', false],
  ['Calle 45\u007f', 'Calle 45\u007f', false],
  ['x'.repeat(201), 'x'.repeat(201), false],
])('the address %j is %j', (text, address, isValid) => {
  expect(normalizeAddress(text)).toBe(address);
  expect(isValidAddress(address)).toBe(isValid);
});

test.each([
  [' https://www.Instagram.com/Foo.Bar/?igsh=1 ', 'foo.bar', true],
  ['@@_mi.salon', '_mi.salon', true],
  ['.salon', '.salon', true],
  [' @ ', null, false],
  ['mi..salon', 'mi..salon', false],
  ['salon.', 'salon.', false],
  ['mi salon', 'mi salon', false],
  ['x'.repeat(31), 'x'.repeat(31), false],
])('the Instagram handle in %j is %j', (text, handle, isValid) => {
  expect(normalizeInstagram(text)).toBe(handle);
  expect(isValidInstagram(handle)).toBe(isValid);
});

test.each([
  [{ latitude: 90, longitude: -180 }, true],
  [{ latitude: 90.1, longitude: 0 }, false],
  [{ latitude: 0, longitude: NaN }, false],
  [{ latitude: 0, longitude: -Infinity }, false],
  [null, false],
])('%j can be on the map: %s', (point, isValid) => {
  expect(isValidCoordinates(point)).toBe(isValid);
});
