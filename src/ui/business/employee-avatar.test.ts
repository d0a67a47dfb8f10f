import { employeeAvatar } from './employee-avatar';

test.each([
  ['abc', ' ana  maría lópez ', 'AM', '#B8577A'],
  ['emp-1042-stylist', 'Zoe', 'Z', '#7A5C9E'],
  ['', '', '', '#B8577A'],
])('%p, %p: %p on %p', (id, name, initials, color) => {
  expect(employeeAvatar(id, name)).toEqual({ initials, color });
});
