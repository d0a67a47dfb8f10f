import { initials } from './initials';

test.each([
  ['ana maría lópez', 'AM'],
  ['🦊 fox', '🦊F'],
  ['  ', ''],
  [null, ''],
])('the initials of %j are %j', (name, letters) => {
  expect(initials(name)).toBe(letters);
});
