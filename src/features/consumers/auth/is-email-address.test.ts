import { isEmailAddress } from './is-email-address';

test.each([
  ['one@example.com', true],
  ['uno.dos+tres@correo.ejemplo.co', true],
  ['one@example', false],
  ['one two@example.com', false],
  ['one@exam ple.com', false],
  ['one@two@example.com', false],
  ['@example.com', false],
  ['one@example.', false],
])('%s: %s', (text, expected) => {
  expect(isEmailAddress(text)).toBe(expected);
});
